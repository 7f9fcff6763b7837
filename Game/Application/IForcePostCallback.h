#pragma once

/// Is told when the queued farm actions were posted, or when the wait for it ran out. It takes itself out before it
/// dies.
class IForcePostCallback
{
public:
    /// With the code that was given when the post was asked for.
    virtual void onForcePostFinished(int code) = 0;

protected:
    virtual ~IForcePostCallback() = default;
};
