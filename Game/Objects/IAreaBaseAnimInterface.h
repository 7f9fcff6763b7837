#pragma once

/// Animations that the map asks of a map object.
class IAreaBaseAnimInterface
{
public:
    virtual ~IAreaBaseAnimInterface() = default;

    /// The answer to a tap.
    virtual void playSaodongAnimation() {}
    virtual void playMoveUpAnimation() = 0;
    virtual void playMoveDownAnimation() = 0;
    virtual void playWorkingAnim() {}
};
