/*
 * Declares the sprinkler panel, a layer that also takes the answers of alert windows.
 */
#pragma once

#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

class AreaBase;

/// The water well's small shop for sprinklers.
class AddSprinklerUI : public CBaseLayer, public QMAlertWindowDelegate
{
public:
    // Marked explicit so that a bare AreaBase pointer is never turned into a panel by an implicit
    // conversion.
    explicit AddSprinklerUI(AreaBase* well);
    ~AddSprinklerUI() override;

    void menuCallBack(engine::Object* sender);
    void initLabel();
    void askFriend(int itemId);
    int getMaxLevel() const { return m_maxLevel; }

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    engine::Weak<AreaBase> m_pWell;
    // Starts at 0, which getMaxLevel() returns until something sets the field.
    int m_maxLevel = 0;
};
