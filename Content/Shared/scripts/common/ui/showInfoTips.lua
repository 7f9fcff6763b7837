require("common/note")

--- An explanation beside the button that asked for it.
function showInInfoPanel(text, _, x, y)
    showPaper(paperLabel(text, 20, 360), 4, x, y)
end
