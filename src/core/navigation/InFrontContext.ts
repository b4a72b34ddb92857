import { createContext } from 'react';

/** False in a navigation tree over which another page lies. */
export const InFrontContext = createContext(true);
