#pragma once

#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

class AreaBase;

/// The water well's small shop for sprinklers, which also leads to a deeper well.
class AddSprinklerUI : public CBaseLayer, public QMAlertWindowDelegate
{
public:
    explicit AddSprinklerUI(AreaBase* well);
    static void show(AreaBase* well);

    void menuCallBack(engine::Object* sender);
    void initLabel();
    void askFriend(int itemId);
    int getMaxLevel() const { return m_maxLevel; }
    /// How many sprinklers the well serves on its level.
    int getSprinklerLimit() const;
    /// After a shortage: where the player can get what is missing.
    static void openShop();

    void onEnter() override;
    void close() override;
    bool respondToBackBtn() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    void addTitleAndCell();

    engine::Weak<AreaBase> m_pWell;
    int m_maxLevel;
    int m_shownLevel;
};
