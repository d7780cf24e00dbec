import { perPerson } from '../../perPerson'
import ChatRoom from './ChatRoom.vue'

export default perPerson(ChatRoom)
