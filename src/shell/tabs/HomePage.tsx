import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { use, useEffect } from 'react';
import { StatusBar } from 'react-native';
import { DetachScreensContext } from '@/components/kit/SystemWindow';
import { globalModel } from '@/core/models/global';
import { users } from '@/core/models/users';
import { loadOnUse } from '@/core/navigation/loadOnUse';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import HomeScreen from '@/features/workbench/home/HomeScreen';
import UserScreen from '@/features/workbench/mine/UserScreen';
import { MyTabBar } from './MyTabBar';

const Tab = createBottomTabNavigator();

const TaskDetail = loadOnUse(() => import('@/features/tasks/detail/TaskDetailScreen'));

// A tab's navigation object also has the methods of the stack around it.
const TaskTab = (props: { navigation: unknown; route: object }) => (
  <TaskDetail {...(props as ScreenProps<'TaskDetail'>)} />
);

/** The route "Home": three tabs for a driver, the workbench alone for everyone else. */
export default function HomePage() {
  const isDriver = useModel(users, (state) => state.identity === 'driver');
  const isSignedIn = useModel(globalModel, (state) => Boolean(state.token));
  const detachScreens = use(DetachScreensContext);
  const registerId = useModel(globalModel, (state) => state.registerID);

  useEffect(() => {
    if (isDriver && registerId) void globalModel.updateJgBindRegisterIdAndAlias({ registerId });
  }, [isDriver, registerId]);

  // After a sign-out the route lingers for a moment. The workbench would mount anew, and call without a token.
  if (!isSignedIn) return null;
  return (
    <>
      <StatusBar animated translucent barStyle="dark-content" backgroundColor="rgba(0,0,0,0)" />
      {isDriver ? (
        <Tab.Navigator
          detachInactiveScreens={detachScreens}
          initialRouteName="工作台"
          backBehavior="initialRoute"
          screenOptions={{ headerShown: false }}
          tabBar={(props) => <MyTabBar {...props} />}
        >
          <Tab.Screen name="任务" component={TaskTab} />
          <Tab.Screen name="工作台" component={HomeScreen} />
          <Tab.Screen name="我的" component={UserScreen} />
        </Tab.Navigator>
      ) : (
        <HomeScreen />
      )}
    </>
  );
}
