/** The login that a phone remembers: the account's name, never its password. */
export interface RememberedLogin {
  username: string
  remember: boolean
}

export const noLogin = (): RememberedLogin => ({ username: '', remember: false })
