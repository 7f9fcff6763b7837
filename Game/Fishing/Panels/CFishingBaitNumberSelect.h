#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"

namespace engine
{
class Event;
class Object;
class Touch;
}
class CFishingBaitTradeCell;
class CFishingBaitTradeLayer;

/// Slider that chooses how many units are traded for bait.
class CFishingBaitNumberSelect : public engine::Node, public engine::TouchDelegate
{
public:
    static CFishingBaitNumberSelect* create(CFishingBaitTradeLayer* panel, int productId, int barnCount, int tradeFor,
                                            int tradedCount, CFishingBaitTradeCell* cell);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

    /// The most of these that the bait barrel has room for.
    int getVaildSelectNum(int count);
    void updateSlidePosition();
    void closePanel(float = 0);
    void menuCallback(engine::Object* sender);
};
