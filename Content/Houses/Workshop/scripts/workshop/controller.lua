-- The sample farm has no scripts for the workshop's recipes. Whoever asks gets the answer of a farm without.

function setSelProductForWorkshop() end
