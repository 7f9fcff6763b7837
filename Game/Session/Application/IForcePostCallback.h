#pragma once

/// Is told when the queued farm actions were saved, or when the time for that ran out. It must call cancelCallback()
/// when it is destroyed earlier.
class IForcePostCallback
{
public:
    /// With the code that was given when the post was asked for.
    virtual void onForcePostFinished(int code) = 0;

protected:
    virtual ~IForcePostCallback() = default;
};
