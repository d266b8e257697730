/** For controls that are tried out before they get a name of their own. There are none at present. */
export const Incubator = {};
