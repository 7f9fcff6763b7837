-- The sample farm has no scripts for surveys. Whoever asks gets the answer of a farm without.

function MailBoxController_showSurvey()
    sayMissing()
end
