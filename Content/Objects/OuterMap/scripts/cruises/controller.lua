-- The sample farm has no scripts for the cruiser. Whoever asks gets the answer of a farm without.

function cruisers_showRegisterFx() end
function cruisers_hideRegisterFx() end
