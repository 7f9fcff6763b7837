/*
 * Interface of a map building that is also the delegate of the bubble above it. Scene entry,
 * touches, materials and completion are overrides and can be reached through a base pointer, while
 * the panel and bubble methods need a BeautyShop. The class adds no data members, just one
 * compile-time constant.
 */
#pragma once

#include "Game/MapObject/ContructableAreaBase.h"
#include "Game/MapObject/Popups/BubbleAboveArea.h"

/// The beauty shop on the farm. A bubble shows a finished product; the panels are the scripts'.
class BeautyShop : public ContructableAreaBase, public BubbleAboveAreaDelegate
{
public:
    // Being constexpr, it can serve as a case label and needs no instance. The parameters called
    // itemId in canUseMaterial and useMaterial hide it inside those methods, where it has to be
    // written BeautyShop::itemId.
    static constexpr int itemId = 32000;

    explicit BeautyShop(AreaData* record);
    ~BeautyShop() override;

    void openUI();
    void openIncompleteUI();
    void openStatisticUI();
    void showBubble(bool show);
    /// Made at the first call.
    BubbleAboveArea* getBubble();
    /// One slot for each level.
    void setSlotNum();
    bool isInScaledBoundingBox(engine::Touch* touch);
    bool isInScaledBoundingBox(const engine::Point& point);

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
    // Declaring this overload would hide the base's other update methods, which the using
    // declaration above prevents. Without that line, update(0.5f) on a BeautyShop would convert
    // 0.5 to true and land here.
    int update(bool finished) override;
    bool isNeedShowBubble() override;

protected:
    // Protected, so code outside the class hierarchy can't call it directly.
    void onBubbleClicked(engine::Object* sender);
};
