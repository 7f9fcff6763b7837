-- The sample farm has no scripts for portraits in lucky packages. Whoever asks gets the answer of a farm without.

function containsAvatarOrFrame() return false end
