#pragma once

#include "Engine/Base/Object.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Alert/QMCheckWindow.h"

#include <string>

class AreaBase;

/// Tells the player that a time-limited object has expired, then removes it.
class AreaBaseLimitDurationDelegate : public engine::Object, public QMCheckWindowDelegate, public QMAlertWindowDelegate
{
public:
    static AreaBaseLimitDurationDelegate* create(AreaBase* object);
    AreaBaseLimitDurationDelegate();
    ~AreaBaseLimitDurationDelegate() override;

    /// Retained. The object takes itself out when it leaves the stage.
    void setAreaBase(AreaBase* object);

    virtual void showNotEnoughTimeWindow();
    virtual void showExpiredWindow();
    virtual void showBuyNewOneWindow();

    void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    void showWindow(int tag, const std::string& texts);

    engine::Ref<AreaBase> m_pAreaBase;
    int m_offeredItem = 0; ///< that the player may buy again
};
