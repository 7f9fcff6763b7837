#pragma once

/// Whether a decoration can be cleaned or collected now.
enum DecorationState : int
{
    DecorationStateCanClean = 0,
    DecorationStateCanCollectable = 1,
    DecorationStateHaveCollectabled = 2,
    DecorationStateCannotClean = 3,
    DecorationStateInvalid = 4
};
