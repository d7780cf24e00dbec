import { perPerson } from '../../perPerson'
import ContactPage from './ContactPage.vue'

export default perPerson(ContactPage)
