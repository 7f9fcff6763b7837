#pragma once

#include "Game/MapObject/ContructableAreaBase.h"
#include "Game/MapObject/Popups/BubbleAboveArea.h"

namespace engine
{
class Event;
class Object;
struct Point;
class Touch;
}
class AreaData;

/// The seafood house on the farm, with its collect bubble.
class SeafoodHouse : public ContructableAreaBase, public BubbleAboveAreaDelegate
{
public:
    explicit SeafoodHouse(AreaData* record);
    ~SeafoodHouse() override;

    void onEnter() override;
    void onExit() override;
    bool isAreaBaseTouched(engine::Touch* touch) override;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    int canUseMaterial(int itemId) override;
    void useMaterial(int itemId, int count) override;
    bool checkIfComplete() override;
    void assembleIncompleteUI() override;
    void performCustomActions(int action) override;
    using ContructableAreaBase::update;
    int update(bool built) override;
    bool isNeedShowBubble() override;

    /// The queue has as many slots as the house has levels.
    void setSlotNum();
    BubbleAboveArea* getBubble();
    void menuCallback(engine::Object* sender);
    void openIncompleteUI();
    void openUI();
    void openLevelupUI();
    bool isInScaledBoundingBox(engine::Touch* touch);
    bool isInScaledBoundingBox(const engine::Point& point);
};
