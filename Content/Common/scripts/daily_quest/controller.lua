-- The sample farm has no scripts for daily quests. Whoever asks gets the answer of a farm without.

function DailyQuestControllerGetAvailableButNotRewardedQusetNum() return 0 end
function reSwitchDailyQuestNav() end
