#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class MenuItem;
}

/// Tells the player that premium currency is short, and offers to buy more.
class CRCNotEnough : public CBaseLayer, public engine::has_slots
{
public:
    /// The amount is what is missing.
    static CRCNotEnough* create(int amount);

    explicit CRCNotEnough(int amount);
    ~CRCNotEnough() override;
    bool init() override;

    void onUserAuth(bool authorised);
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    void initLabels();
    void initHeader();
    void initMenus();
    engine::MenuItem* addTextButton(const char* text, const char* frameName, const engine::Point& position);
    void onMenuPressed(engine::Object* sender);
    void buyRc();

private:
    int m_amount; ///< what is missing
};
