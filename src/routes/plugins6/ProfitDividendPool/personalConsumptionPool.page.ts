import { definePool } from './definePool'

export default definePool('consumer')
