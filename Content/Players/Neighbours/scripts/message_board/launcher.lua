--- The board shows what the player greets visitors with.
require("common/note")

local greeting = getEngine():getLocalizationManager():getString("default_message_status_message_board")
showNote(greeting)
