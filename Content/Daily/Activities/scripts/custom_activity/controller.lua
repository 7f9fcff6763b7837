-- The sample farm has no scripts for the timed events. Whoever asks gets the answer of a farm without.

function ActivityController_autoPopupAnnoucement() end
function custom_activity_ScheduleNotification() end
