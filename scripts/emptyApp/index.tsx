import 'expo';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { combineReducers, configureStore, createSlice } from '@reduxjs/toolkit';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { rememberEnhancer } from 'redux-remember';

// An empty app with the same navigation and store libraries as the real one. `npm run size` compares the two.

const slice = createSlice({ name: 'greeting', initialState: 'Entra', reducers: {} });
const reducer = combineReducers({ greeting: slice.reducer });

const store = configureStore({
  reducer,
  enhancers: (enhancers) => enhancers().concat(rememberEnhancer(AsyncStorage, ['greeting'])),
});

const Stack = createNativeStackNavigator();

const Screen = () => <Text>{useSelector((state: ReturnType<typeof reducer>) => state.greeting)}</Text>;

registerRootComponent(() => (
  <Provider store={store}>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Greeting" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>
  </Provider>
));
