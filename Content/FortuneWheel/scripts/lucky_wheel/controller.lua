-- The sample farm has no scripts for films at the fortune wheel. Whoever asks gets the answer of a farm without.

function IsLuckyWheelAdVideoAvailable() return false end
function AdEnterLuckyWheel() end
function parse_share_data() end
