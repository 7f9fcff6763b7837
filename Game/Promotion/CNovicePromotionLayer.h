/*
 * Declares a promotion layer that is both a CBaseLayer and an engine::AnimationDelegate, so one
 * object can be handled as a layer and also be told about animation sequences by name. Lifecycle
 * overrides and the menu callback are public, while the steps that deal with the offer's contents
 * are protected, within reach of this class and its subclasses.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
// A forward declaration is enough, because this header uses Object just as a pointer parameter.
class Object;
}

class ShopData;

/// The offer for a player's first purchases.
class CNovicePromotionLayer : public CBaseLayer, public engine::AnimationDelegate
{
public:
    ~CNovicePromotionLayer() override;
    static CNovicePromotionLayer* create();
    bool init() override;
    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;

    void setShowInQueue(bool inQueue);
    void menuCallback(engine::Object* sender);

protected:
    bool getPromotionInfo();
    void addTitle();
    void addDiscountInfoLabel();
    void addPriceLabel();
    bool setupMenuItem();
    void displayProduct();
    void addCountTime();
    void setCountTimeText(float);
    std::string getProductImageName();
    void showNoSpriteAnimition();
};
