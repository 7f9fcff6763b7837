-- The sample farm has no scripts for birthdays. Whoever asks gets the answer of a farm without.

function birth_showCakeWhenBirthday() end
