#pragma once

#include "Engine/Scene/Node.h"

#include <memory>

class EmitterBase;

/// Shows one effect around its own place, and removes itself when that is over. Place it, start it, and then add it to
/// its parent.
class EmitterContainer : public engine::Node
{
public:
    ~EmitterContainer() override;

    virtual void onAnimationEnter();
    void onAnimationExit();
    void update(float dt) override;
    void draw() override;

protected:
    explicit EmitterContainer(const char* emitter);

    /// Before its first tick.
    virtual void prepare(EmitterBase&) const {}

private:
    const char* m_name;
    std::unique_ptr<EmitterBase> m_emitter; ///< from the start to the end of the effect
};
