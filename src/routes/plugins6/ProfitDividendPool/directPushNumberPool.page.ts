import { definePool } from './definePool'

export default definePool('people')
