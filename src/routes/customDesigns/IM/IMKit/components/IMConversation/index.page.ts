import { perPerson } from '../../perPerson'
import ConversationList from './ConversationList.vue'

export default perPerson(ConversationList)
