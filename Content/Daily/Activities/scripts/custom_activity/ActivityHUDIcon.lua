-- The sample farm has no button for the timed events in the calendar's place.

function closeHUDActvityIcon() end
function createActivityHUDIcon() end
