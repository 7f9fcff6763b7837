#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace engine
{
class Event;
class Object;
struct Size;
class Touch;
}
class CBaitTradeItem;
class CFishingBaitTradeLayer;
class CPageScrollView;
class QMAlertWindow;

/// One product of the bait trade panel.
class CFishingBaitTradeCell : public engine::Node,
                              public engine::has_slots,
                              public engine::TouchDelegate,
                              public QMAlertWindowDelegate
{
public:
    static CFishingBaitTradeCell* create(CBaitTradeItem* item, const engine::Size& size, CPageScrollView* pageView,
                                         engine::Node* nodes);

    CFishingBaitTradeCell();
    ~CFishingBaitTradeCell() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    void setIsFavourite(bool favourite);
    void setParentLayer(CFishingBaitTradeLayer* panel);
    CBaitTradeItem* getTradeItem() const;
    /// In place of what was traded before.
    void tradeBaits(int count);
    void unTrade(engine::Object* = nullptr);
    void disableCell();
    void updateCountLabel();
    void internetImageReady(const char* path, const char* name, const char* kind);

protected:
    void scheduleTradeBait(float);
    void onTouchFavourite(engine::Object* sender);
};
