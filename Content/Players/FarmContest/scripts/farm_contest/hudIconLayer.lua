-- The contest of farms has no icon of its own on the sample farm's HUD.

function getFCHudIconLayer() end
