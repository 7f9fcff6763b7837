-- The sample farm has no scripts for the cooking festival. Whoever asks gets the answer of a farm without.

function CookActivity_ShouldShowTips() return false end
