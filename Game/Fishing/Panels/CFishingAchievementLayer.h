#pragma once

#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Event;
class Node;
class Object;
class Touch;
}

/// The fishing book with every species, turned page by page.
class CFishingAchievementLayer : public CBaseLayer, public engine::MemberAssigner, public engine::SelectorResolver
{
public:
    /// Opens on the fish just caught, if asked.
    static CFishingAchievementLayer* create(bool caughtFish);

    CFishingAchievementLayer();
    ~CFishingAchievementLayer() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void close() override;
    bool respondToBackBtn() override;
    using CBaseLayer::init;
    virtual bool init(bool caughtFish);
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;

    /// One of the seven kinds, from 0.
    void selectType(int kind);
    void selectCaughtFish();
    void turnPages(bool back);
    void flipPageAnimation(bool forward);
    void updateCells(bool animate);
    void updateIndicators();
    void updateIndicator();
    void updateFishTypeBtn(int kind);
    void clearAllCells();
    void menuCallback(engine::Object* sender);

protected:
    void setTipPanelContent();
    void showTipPanel(float = 0);
    void hideTipPanel();
};
