#pragma once

/// A panel where the player picks neighbours to become close friends.
class CAddCloseFriendLayer
{
protected:
    static constexpr const char* layoutFile = "SelectCloseFriendPanel.ccbi";
};
