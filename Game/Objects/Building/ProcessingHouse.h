#pragma once

#include "Game/Objects/ContructableAreaBase.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"

/// A house with a queue of goods: first it is constructed, then it opens its panel, and a bubble above it shows what is
/// ready. Further levels bring further places in the queue.
class ProcessingHouse : public ContructableAreaBase, public BubbleAboveAreaDelegate
{
public:
    ~ProcessingHouse() override;

    virtual void openUI() = 0;
    /// The queue has as many places as the house has levels.
    virtual void setSlotNum() = 0;
    /// The panel with the materials.
    void openIncompleteUI();
    /// The same for the next level, while there is one.
    void openLevelupUI();
    /// Made at the first call.
    BubbleAboveArea* getBubble();
    /// On the middle of the picture. The point is the world's.
    bool isInScaledBoundingBox(const engine::Point& point);

    void onEnter() override;
    void onExit() override;
    using AreaBase::isAreaBaseTouched;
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

protected:
    using ContructableAreaBase::ContructableAreaBase;
    /// What a house's own constructor calls.
    void build();
    /// The bubble starts anew.
    virtual void onBubbleRemoved() {}
    virtual void onBubbleClicked(engine::Object* sender) = 0;

private:
    engine::Ref<BubbleAboveArea> m_bubble;
};
