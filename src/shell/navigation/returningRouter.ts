import type { ParamListBase, Router, StackNavigationState } from '@react-navigation/native';

/** Makes `navigate` return to a route that is already in the stack, as every flow of this app expects. */
export function returningRouter<
  State extends StackNavigationState<ParamListBase>,
  Action extends { type: string; payload?: object },
>(original: Router<State, Action>): Partial<Router<State, Action>> {
  return {
    getStateForAction: (state, action, options) =>
      original.getStateForAction(
        state,
        action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action,
        options,
      ),
  };
}
