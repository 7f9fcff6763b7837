-- This script is run by the question mark beside a lucky offer.

require("common/note")

showPaper(paperLabel(getEngine():getLocalizationManager():getString("luckypackage_tips"), 22, 420), 4)
