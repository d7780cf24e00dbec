import { definePersonForm } from '@/modules/people/definePersonForm'
import { specialPage } from '../../specialPage'
import { patients } from '../patients'

export default specialPage(definePersonForm(patients, { submitText: '确认提交' }))
