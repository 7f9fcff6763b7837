#pragma once

#include "Engine/Base/Array.h"
#include "Framework/UI/GestureRecognizer.h"

/// Two fingers that are closer than at their start (1), or not (2).
class Pinch : public engine::Object
{
public:
    static Pinch* create(int type = 0);

    int getType() const { return m_type; }

private:
    int m_type = 0;
};

/// Recognises two fingers moving together or apart.
class PinchGestureRecognizer : public GestureRecognizer
{
public:
    static PinchGestureRecognizer* create();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void reset() override;

    engine::Array m_touches;
    float m_startDistance = 0; ///< 0 until both fingers have moved
};
