#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace engine
{
class MenuItem;
class Object;
class Sprite;
}
class CFishingHookSelectLayer;
class QMAlertWindow;
class StoreData;

/// One hook or float with its cost and buttons.
class CFishingHookSelectCell : public engine::Node, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    static CFishingHookSelectCell* create(StoreData* item, CFishingHookSelectLayer* panel);
    static engine::Size getCellSize();

    CFishingHookSelectCell();
    ~CFishingHookSelectCell() override;

    void onEnter() override;
    void onExit() override;
    void clickedButtonAtIndex(int, QMAlertWindow*) override {}

    /// -1 without an item.
    int getHookId() const;
    engine::MenuItem* getChangeBtn() const;
    /// Null until the picture is there.
    engine::Sprite* getHookIconSprite() const;

protected:
    void updateState(engine::Object* = nullptr);
    void showBoostButton(bool show);
    void internetImageReady(const char* path, const char* name, const char* kind);
    void menuCallback(engine::Object* sender);
};
