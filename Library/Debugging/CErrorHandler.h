#pragma once

namespace Zentik
{
class CError;

/// Receives the failures that nobody else has dealt with. The game's own tells the player.
class CErrorHandler
{
public:
    virtual ~CErrorHandler() = default;

    virtual void onError(CError* /*error*/) {}
    virtual void onCrash(CError* error);
};
}
