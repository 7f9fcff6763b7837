#pragma once

#include "Engine/Action/Action.h"

#include <cstdint>

namespace engine
{
/// Changes the opacity of the node alone. Nodes without opacity stay as they are.
class FadeTo : public IntervalAction
{
public:
    /// Displayed only: the node's own opacity is left alone.
    static FadeTo* create(float seconds, uint8_t opacity, bool displayedOnly = false);
    void startWithTarget(Node* target) override;
    void update(float t) override;

protected:
    bool initWithOpacity(float seconds, uint8_t opacity, bool displayedOnly);

    float m_start = 0;

private:
    float m_end = 0;
    bool m_displayedOnly = false;
};

/// To full opacity: from nothing, or from where a node is that is half faded.
class FadeIn : public FadeTo
{
public:
    static FadeIn* create(float seconds, bool displayedOnly = false);
    void startWithTarget(Node* target) override;
};

/// To nothing.
class FadeOut : public FadeTo
{
public:
    static FadeOut* create(float seconds, bool displayedOnly = false);
};
}
