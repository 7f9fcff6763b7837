-- This script is run by the question mark beside a lucky offer.

require("common/note")

showNote(getEngine():getLocalizationManager():getString("luckypackage_tips"), 4)
