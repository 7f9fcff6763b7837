#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"

class NewQMAlertWindow;
class QMAlertWindow;

/// Hears which button of an alert was pressed.
class QMAlertWindowDelegate
{
public:
    virtual ~QMAlertWindowDelegate() = default;

    /// 0 is the single button, 1 the close button, the back key or a touch beside the panel, 2 the left and 3 the right
    /// of two buttons. The window is null when the player had to type a word.
    virtual void clickedButtonAtIndex(int index, QMAlertWindow* window) = 0;
    virtual void newClickedButtonAtIndex(int /*index*/, NewQMAlertWindow* /*window*/) {}
};

/// Calls one script function for the single button and another for all others.
class QMAlertWindowLuaDelegate : public engine::Object, public QMAlertWindowDelegate
{
public:
    /// The caller owns it and ends it with destroy(). 0 is no function.
    static QMAlertWindowLuaDelegate* create(int firstHandler, int secondHandler);
    /// Nobody is called any more. An alert that is still open keeps the object until it closes.
    static void destroy(QMAlertWindowLuaDelegate* delegate);

    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    engine::ScriptHandler m_firstHandler;
    engine::ScriptHandler m_secondHandler;
    bool m_isOwned = true; ///< by its caller
};
