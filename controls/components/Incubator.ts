/** For experimental controls. There are none at the moment. */
export const Incubator = {};
