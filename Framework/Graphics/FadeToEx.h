#pragma once

#include "Engine/Action/Action.h"

/// Fades a node together with everything below it.
class FadeToEx : public engine::IntervalAction
{
public:
    static FadeToEx* create(float duration, unsigned char opacity);
    bool init(float duration, unsigned char opacity);

    /// For a node that has no opacity itself.
    void setStartOpacity(unsigned char opacity) { m_startOpacity = opacity; }

    engine::Object* copyWithZone(void* zone) override;
    void startWithTarget(engine::Node* target) override;
    void update(float t) override;

private:
    unsigned char m_endOpacity = 0;
    unsigned char m_startOpacity = 0;
};
