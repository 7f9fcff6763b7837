-- The sample farm has no scripts for the privacy notice of one store. Whoever asks gets the answer of a farm without.

function OppoPrivacyLayer_show() end
