/** Whether animations may run outside of the script thread. */
export type NativeDriver = boolean;
