import { productScreens } from '../productPages';
import { nextInstalmentRoutes } from '../routes';
import { NextInstalment } from './NextInstalment';
import { nextInstalmentPages } from './nextInstalmentPages';

export const screens = productScreens(nextInstalmentRoutes, nextInstalmentPages, NextInstalment);
