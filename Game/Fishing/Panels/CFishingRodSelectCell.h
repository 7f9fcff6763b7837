#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace engine
{
class MenuItem;
class Object;
}
class CFishingRodSelectLayer;
class NewQMAlertWindow;
class QMAlertWindow;
class StoreData;

/// One rod or net with its price and buttons.
class CFishingRodSelectCell : public engine::Node, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    static CFishingRodSelectCell* create(StoreData* item, CFishingRodSelectLayer* panel);
    static engine::Size getCellSize();

    CFishingRodSelectCell();
    ~CFishingRodSelectCell() override;

    void onEnter() override;
    void onExit() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void newClickedButtonAtIndex(int index, NewQMAlertWindow* window) override;

    /// -1 without an item.
    int getRodId() const;
    engine::MenuItem* getChangeBtn() const;
    /// For coins or premium currency, as the rod asks.
    engine::MenuItem* getBuyBtn() const;

protected:
    void updateState(engine::Object* = nullptr);
    void internetImageReady(const char* path, const char* name, const char* kind);
    void menuCallback(engine::Object* sender);
    void buyRod();
    void changeRod();
};
