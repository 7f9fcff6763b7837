/*
 * Declares a popup layer that offers one ShopData for sale, with a clock that closes it when the
 * time is up. init builds the fixed parts, and onEnter and onExit start and stop the clock and the
 * animation callbacks. Call setShowInQueue before the layer can be closed, since close reads that
 * flag.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class Label;
class MenuItemSprite;
class Object;
}

class ShopData;

/// The offer for a player's first purchases.
class CNovicePromotionLayer : public CBaseLayer, public engine::AnimationDelegate
{
public:
    ~CNovicePromotionLayer() override;
    /// Null when there is no offer.
    static CNovicePromotionLayer* create();
    bool init() override;
    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;

    /// The queue of popups dims the screen itself.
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

private:
    engine::Node* getPart(int tag) const;
    engine::MenuItemSprite* getButton(int tag) const;
    void addOldPrice();
    void addNewPrice();

    // Shared ownership, unlike the weak nodes below, which may vanish with the scene and are
    // tested before use.
    engine::Ref<ShopData> m_promotion;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Node> m_content;
    engine::Weak<engine::Label> m_countDown;
    engine::Weak<engine::Label> m_oldPrice; ///< null without a discount
    bool m_isInQueue = false;
    // Guards displayProduct against a second onEnter.
    bool m_isProductShown = false;
};
