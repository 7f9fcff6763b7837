-- The sample farm has no scripts for the helicopter's orders. Whoever asks gets the answer of a farm without.

function helicopter_showDPGuide() end
