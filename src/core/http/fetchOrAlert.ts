import { showAlert } from '../alerts';
import { messageOf } from '../errorMessage';
import type { Endpoint } from './endpoints';
import { tulvFetch } from './envelope';

/** A call that never rejects: it gives the answer on code 1, and null once the user has been alerted to a failure. */
export const fetchOrAlert =
  <Body, Data>(logPrefix: string, endpoint: Endpoint<Body, Data>) =>
  async (body: Body) => {
    try {
      const answer = await tulvFetch(endpoint, body);
      console.log(logPrefix, answer);
      return answer;
    } catch (error) {
      console.log(logPrefix, error);
      showAlert(messageOf(error));
      return null;
    }
  };
