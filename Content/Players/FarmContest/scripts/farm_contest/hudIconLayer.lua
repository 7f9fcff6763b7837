-- The sample farm has no scripts for the contest of farms. Whoever asks gets the answer of a farm without.

function getFCHudIconLayer() end
