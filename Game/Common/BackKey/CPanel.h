#pragma once

#include "Framework/UI/CView.h"
#include "Game/Common/BackKey/CActionToSysBar.h"

namespace Zentik
{
/// A dialog that closes on the back key.
class CPanel : public CView, public CActionToSysBar
{
public:
    /// For scripts. It ignores the back key until a function is registered.
    static CPanel* create();

    void onEnter() override;
    void onExit() override;

    /// Closes the panel, or lets its script function decide.
    bool respondToBackBtn() override;
    /// False while the panel must stay.
    virtual bool canRespondToBackBtnNow() { return true; }
    /// Tells the player that the back key doesn't work now.
    void showCantRespondTips();

    /// Touches go to this panel first; a lower order comes first among such.
    void setTopmost(bool topmost, int order) { setHighestOrder(topmost, order); }

protected:
    bool executeScriptBackFun(int handler);
};
}
