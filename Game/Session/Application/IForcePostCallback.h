#pragma once

/// Is told when the queued farm actions were saved, or when the time for that ran out. It must call cancelCallback()
/// when it is destroyed earlier. Requests wait by QMGameStateController::sendAfterSave().
class IForcePostCallback
{
public:
    /// With the code that was given when the post was asked for. What isn't saved is lost when the game ends.
    virtual void onForcePostFinished(int code, bool isSaved) = 0;

protected:
    virtual ~IForcePostCallback() = default;
};
