-- The sample farm has no scripts for the recipes of the seafood house. Whoever asks gets the answer of a farm without.

function getSeafoodHouseReopen() return 0 end
