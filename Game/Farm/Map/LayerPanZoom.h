#pragma once

#include "Engine/Scene/Layer.h"

#include <vector>

/// Carries the map, and lets fingers pan and zoom it. It stays within its bounds. Positions are the world's.
class LayerPanZoom : public engine::Layer
{
public:
    static LayerPanZoom* create();
    LayerPanZoom();
    ~LayerPanZoom() override;
    bool init() override;

    void setMaxScale(float scale);
    float maxScale() const { return m_maxScale; }
    void setMinScale(float scale);
    float minScale() const { return m_minScale; }
    float stardardScale(float scale) const;
    /// At which the content just covers the bounds.
    float minPossibleScale();
    void setPanBoundsRect(const engine::Rect& bounds);
    /// How much of a pan beyond the bounds is followed. 0: none.
    void setRubberEffectRatio(float ratio) { m_rubberEffectRatio = ratio; }
    float rubberEffectRatio() const { return m_rubberEffectRatio; }
    bool isRubberEffectOn() const { return m_rubberEffectRatio > 0; }

    /// Others have the fingers.
    void lockTouch() { m_touchLocked = true; }
    void unLockTouch() { m_touchLocked = false; }
    bool isTouchLocked() const { return m_touchLocked; }
    void clearTouchs();
    /// The last position was beyond the bounds, and pulled back.
    bool isMovingOut() const { return m_movingOut; }
    engine::AffineTransform getTransformToWorld();
    /// Where the layer may stand at that scale.
    engine::Point standardEndPos(const engine::Point& position, float scale);
    engine::Rect getPanZoomBoundingBox();
    void updateInset();
    engine::Point maxContainerOffset();
    engine::Point minContainerOffset();
    float topEdgeDistance();
    float bottomEdgeDistance();
    float leftEdgeDistance();
    float rightEdgeDistance();

    // For scripts

    int frameEdgeWithPoint(const engine::Point& point);
    float horSpeedWithPosition(const engine::Point& point);
    float vertSpeedWithPosition(const engine::Point& point);
    void setContentOffset(const engine::Point&, bool) {}
    void relocateContainer(bool) {}

    float getmaxTouchDistanceToClick() const { return m_maxTouchDistanceToClick; }
    void setmaxTouchDistanceToClick(float distance) { m_maxTouchDistanceToClick = distance; }
    engine::Array* gettouches() const;
    void settouches(engine::Array* touches);
    float gettouchDistance() const { return m_touchDistance; }
    void settouchDistance(float distance) { m_touchDistance = distance; }
    float getminSpeed() const { return m_minSpeed; }
    void setminSpeed(float speed) { m_minSpeed = speed; }
    float getmaxSpeed() const { return m_maxSpeed; }
    void setmaxSpeed(float speed) { m_maxSpeed = speed; }
    float gettopFrameMargin() const { return m_topFrameMargin; }
    void settopFrameMargin(float margin) { m_topFrameMargin = margin; }
    float getbottomFrameMargin() const { return m_bottomFrameMargin; }
    void setbottomFrameMargin(float margin) { m_bottomFrameMargin = margin; }
    float getleftFrameMargin() const { return m_leftFrameMargin; }
    void setleftFrameMargin(float margin) { m_leftFrameMargin = margin; }
    float getrightFrameMargin() const { return m_rightFrameMargin; }
    void setrightFrameMargin(float margin) { m_rightFrameMargin = margin; }
    float getrubberEffectRecoveryTime() const { return m_rubberEffectRecoveryTime; }
    void setrubberEffectRecoveryTime(float seconds) { m_rubberEffectRecoveryTime = seconds; }
    /// The scene's normal smallest scale.
    float getMinScaleValue() const { return m_minScaleValue; }
    void setMinScaleValue(float scale) { m_minScaleValue = scale; }
    /// A small home farm has a narrow box.
    bool getSmallMapOptimize() const { return m_smallMapOptimize; }
    void setSmallMapOptimize(bool on) { m_smallMapOptimize = on; }
    bool getMappingSlide() const { return m_mappingSlide; }
    void setMappingSlide(bool on) { m_mappingSlide = on; }

    void setScale(float scale) override;
    void setScaleX(float scale) override;
    void setScaleY(float scale) override;
    using engine::Layer::setPosition;
    void setPosition(const engine::Point& position) override;
    void setHide(bool hide) override;
    using engine::Layer::addChild;
    void addChild(engine::Node* child, int z, int tag) override;
    void notifyNodeObserver() override;
    void onEnter() override;
    void onExit() override;
    void touchesBegan(engine::Set* touches, engine::Event* event) override;
    void touchesMoved(engine::Set* touches, engine::Event* event) override;
    void touchesEnded(engine::Set* touches, engine::Event* event) override;
    void touchesCancelled(engine::Set* touches, engine::Event* event) override;

protected:
    void recoverPositionAndScale();
    void recoverEnded();
    void deaccelerateScrolling(float = 0);
    void updateTransformToWorld();
    void pinch();
    engine::Point fingerPlace(int index) const;
    bool hasBounds() const;
    engine::Point coverBounds(engine::Point place, const engine::Size& box, float bottomHidden) const;
    float edgeSpeed(float depthLow, float depthHigh, float marginLow, float marginHigh, bool inCorner) const;

    engine::Ref<engine::Array> m_touches; ///< at most two
    float m_maxTouchDistanceToClick = 30;
    float m_touchDistance = 0;
    float m_minSpeed = 100;
    float m_maxSpeed = 1000;
    float m_topFrameMargin = 100;
    float m_bottomFrameMargin = 100;
    float m_leftFrameMargin = 100;
    float m_rightFrameMargin = 100;
    float m_rubberEffectRecoveryTime = 0.2f;
    float m_minScaleValue = 0.4f;
    bool m_smallMapOptimize = true;
    bool m_mappingSlide = true;
    bool m_touchLocked = false;
    float m_maxScale = 3;
    float m_minScale = 0.7f;
    float m_rubberEffectRatio = 0;
    bool m_movingOut = false;
    engine::Rect m_panBounds;      ///< what the content must cover; empty for no bounds
    float m_bottomHiddenRatio = 0; ///< the part of the content that stays below the bounds
    bool m_recovering = false;     ///< the scale is on its way back
    bool m_scalingAdjust = false;  ///< the bounds don't count for the moment

    engine::Point m_fingersBefore[2];
    engine::Point m_lastTouchLocation;
    engine::Point m_velocity; ///< points in a frame
    bool m_singleTouchMoved = false;
    bool m_singleTouchPan = false;

    engine::Point m_maxInset;
    engine::Point m_minInset;
    engine::AffineTransform m_transformToWorld;
    bool m_transformDirty = true;
};
