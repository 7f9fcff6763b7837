#pragma once

#include "Engine/Scene/Layer.h"

class LightSpot;

/// Whether a touch lies on a guided control.
bool isContainTouchInNode(engine::Touch* touch, engine::Node* node);

/// Darkens the screen except for the control to tap, and points a hand at it. It takes all touches and hands on only
/// the tap on the control, with which it goes.
class CLightSpotNodeLayer : public engine::Layer
{
public:
    /// The delay, in seconds, passes before the spot is lit.
    static CLightSpotNodeLayer* create(engine::Node* target, bool withArrow = true, bool blockAllTouches = false,
                                       float delay = 0, bool withLightSpot = true);
    CLightSpotNodeLayer();
    ~CLightSpotNodeLayer() override;
    using engine::Layer::init;
    bool init(engine::Node* target, bool withArrow, bool blockAllTouches, float delay, bool withLightSpot);

    /// The way from the target to the hand: degrees, clockwise from above.
    float getArrowRotation() const { return static_cast<float>(m_arrowRotation); }
    void setArrowRotation(float degrees) { m_arrowRotation = static_cast<int>(degrees); }
    /// Whether a tap beside the target ends the guide. It always does while the target can't be pressed.
    void setClickToRemove(bool remove) { m_clickToRemove = remove; }
    LightSpot* getLightSpot() const { return m_lightSpot.get(); }
    /// Holds the hand.
    engine::Node* getArrowNode() const { return m_arrowNode.get(); }
    /// Otherwise the spot has half its radius.
    bool getBigSpot() const { return m_bigSpot; }
    void setBigSpot(bool big) { m_bigSpot = big; }
    void setOpacity(uint8_t opacity);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    /// The hand arrives and begins to nod.
    virtual void addArrowWithAction();
    void addArrow();
    void nod();
    void lightSpotNode(float = 0);
    /// Where the hand stands, so far from the target's corners.
    engine::Point getArrowPlace(float gap);
    /// In the layer's space.
    engine::Point getNodePosition();
    engine::Size getNodeViewSize();

private:
    /// A unit vector.
    engine::Point getArrowDirection() const;
    /// A hand that would stand beyond the rim of the screen goes to the other side of the target.
    void keepArrowOnScreen();
    bool isTargetReady() const;
    void activateTarget(engine::Touch* touch, engine::Event* event);

    engine::Ref<engine::Node> m_target;
    engine::Ref<LightSpot> m_lightSpot;
    engine::Ref<engine::Node> m_arrowNode;
    float m_delay = 0;        ///< seconds
    int m_arrowRotation = 45; ///< degrees
    bool m_withArrow = true;
    bool m_blockAllTouches = false;
    bool m_isPressed = false; ///< a touch that began on the target still goes on
    bool m_bigSpot = true;
    bool m_clickToRemove = true;
};
