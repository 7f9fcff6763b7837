#pragma once

#include "Framework/UI/GestureRecognizer.h"

/// One movement of a pan: where the finger is, and how far it came.
class Pan : public engine::Object
{
public:
    static Pan* create(const engine::Point& location = {}, const engine::Point& delta = {});

    const engine::Point& getLocation() const { return m_location; }
    const engine::Point& getDelta() const { return m_delta; }

private:
    engine::Point m_location;
    engine::Point m_delta;
};

/// Reports every movement of a finger that began on a node.
class PanGestureRecognizer : public GestureRecognizer
{
public:
    static PanGestureRecognizer* create();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
};
