import { productScreens } from '../productPages';
import { NextInstalment } from './NextInstalment';
import { nextInstalmentPages } from './nextInstalmentPages';

export const screens = productScreens(nextInstalmentPages, NextInstalment);
