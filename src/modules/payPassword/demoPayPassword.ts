/** With which the people of the demo mall begin. */
export const demoPayPassword = '123456'
