-- The sample farm has no scripts for daily quests. Whoever asks gets the answer of a farm without.

function SwitchDailyQuestNav() end
function reShowMission2Layer() end
