/*
 * Registers a root component that shows the given screen as the single route of a stack navigator
 * without a header. A small app thus pays for navigation too.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';

const Stack = createStackNavigator();

export function startWithScreen(screen: ComponentType) {
  registerRootComponent(() => (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Only" component={screen} />
      </Stack.Navigator>
    </NavigationContainer>
  ));
}
