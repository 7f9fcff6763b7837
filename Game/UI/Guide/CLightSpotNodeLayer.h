#pragma once

#include "Engine/Scene/Layer.h"

class LightSpot;

/// Whether a touch lies on a guided control.
bool isContainTouchInNode(engine::Touch* touch, engine::Node* node);

/// Darkens the screen except for the control to tap, and points a hand at it. It goes with the tap.
class CLightSpotNodeLayer : public engine::Layer
{
public:
    /// The delay, in seconds, passes before the spot is lit.
    static CLightSpotNodeLayer* create(engine::Node* target, bool withArrow = true, bool blockAllTouches = false,
                                       float delay = 0, bool withLightSpot = true);
    ~CLightSpotNodeLayer() override;
    using engine::Layer::init;
    bool init(engine::Node* target, bool withArrow, bool blockAllTouches, float delay, bool withLightSpot);

    /// The way from the target to the hand: degrees, clockwise from above.
    float getArrowRotation() const { return static_cast<float>(m_arrowRotation); }
    void setArrowRotation(float degrees) { m_arrowRotation = static_cast<int>(degrees); }
    /// Whether a tap beside the target ends the guide.
    void setClickToRemove(bool remove) { m_clickToRemove = remove; }
    LightSpot* getLightSpot() const;
    engine::Node* getArrowNode() const;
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
    void lightSpotNode(float = 0);
    engine::Point getNodePosition();
    engine::Size getNodeViewSize();

private:
    int m_arrowRotation = 45; ///< degrees
    bool m_bigSpot = true;
    bool m_clickToRemove = true;
};
