#pragma once

/// A window that confirms a friend request or a first close-friend level.
class CConfirmWindow
{
public:
    static constexpr const char* s_sLayerKey = "CConfirmWindow";
};
