#pragma once

#include "Engine/Scene/Layer.h"
#include "Engine/Script/ScriptHandler.h"

#include <functional>

namespace engine
{
class Set;
}

/// Whether a point of the world lies on a node: in its own rectangle, or within the size of the upright one around it.
bool defaultTouchFunc(engine::Node* node, const engine::Point& world);
bool boundingBoxTouchFunc(engine::Node* node, const engine::Point& world);

/// The base of the gesture recognizers. Each is an invisible child of the node that it watches.
class GestureRecognizer : public engine::Layer
{
public:
    using TouchFunc = std::function<bool(engine::Node*, const engine::Point&)>;

    GestureRecognizer();

    /// Called with the result of each recognised gesture.
    void setTarget(const engine::Callback<engine::Object*>& callback) { m_callback = callback; }
    void setTarget(int scriptHandler) { m_scriptHandler.reset(scriptHandler); }

    /// On, as at first: a recognised gesture takes the touch away from everybody else.
    virtual void setCancelsTouchesInView(bool cancels) { m_cancelsTouches = cancels; }
    virtual bool getCancelsTouchesInView() const { return m_cancelsTouches; }

    /// Decides which touches lie on the watched node. Without one none does.
    void setTouchFunc(TouchFunc function) { m_touchFunc = std::move(function); }
    void setDefaultTouchFunc() { m_touchFunc = defaultTouchFunc; }
    void setBoundingBoxTouchFunc() { m_touchFunc = boundingBoxTouchFunc; }

    void stopRecognize() { m_isRecognizing = false; }

    void registerWithTouchDispatcher() override;
    void ccTouchCancelled(engine::Touch*, engine::Event*) override { reset(); }
    void onExit() override;

protected:
    /// The gesture won't end any more: its touch was taken away, or its node has left the stage.
    virtual void reset() { stopRecognize(); }
    /// Tells callback and script, while a gesture is in progress.
    void gestureRecognized(engine::Object* result);
    bool isPositionBetweenBounds(const engine::Point& world) const;
    static float distanceBetweenPoints(const engine::Point& one, const engine::Point& other);
    static engine::Set* createSetWithTouch(engine::Touch* touch);
    void stopTouchesPropagation(engine::Set* touches, engine::Event* event);
    /// Takes the touch away from everybody else, unless that is switched off.
    void takeTouch(engine::Touch* touch, engine::Event* event);

    bool m_isRecognizing = false;

private:
    engine::Callback<engine::Object*> m_callback;
    engine::ScriptHandler m_scriptHandler;
    TouchFunc m_touchFunc = defaultTouchFunc;
    bool m_cancelsTouches = true;
};
