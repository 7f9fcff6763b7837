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
    static constexpr int itemId = 31000;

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
    /// Shows what can be collected. Made at the first call.
    BubbleAboveArea* getBubble();
    void menuCallback(engine::Object* sender);
    void openIncompleteUI();
    static void openUI();
    void openLevelupUI();
    /// On the middle of the picture. Points are the world's.
    bool isInScaledBoundingBox(engine::Touch* touch);
    bool isInScaledBoundingBox(const engine::Point& point);

private:
    engine::Ref<BubbleAboveArea> m_bubble;
    int m_bubbleItemId = 0; ///< 0 while it doesn't show
    bool m_isScriptLoaded = false;
};
