-- Surveys that come with the post: {"1": {"question": text, "answers": [items]}} and so on, one question after the other.

require("common/note")
require("common/window")

function MailBoxController_showSurvey(id, _, quiz)
    local questions = cjson.decode(quiz)
    local function ask(number)
        local question, rows = questions[tostring(number)], {}
        for place, item in ipairs(question.answers) do
            rows[place] = { icon = item, caption = "survey_choose", pressed = function()
                window.close()
                if questions[tostring(number + 1)] then return ask(number + 1) end
                CControllerManager:instance():getMessageController():onFinishSurvey(id)
                showNote(window.text("sm_survey_complete_content"))
            end }
        end
        window.list { name = "survey" .. number, title = question.question, rows = function() return rows end }
    end
    ask(1)
end
