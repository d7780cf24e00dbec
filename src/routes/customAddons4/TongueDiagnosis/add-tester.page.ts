import { definePersonForm } from '@/modules/people/definePersonForm'
import { testers } from './testers'

export default definePersonForm(testers)
