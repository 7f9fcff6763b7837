#pragma once

#include <string>

class PlayerData;

/// Name, picture and level of a player who cleaned.
class CleanDecorationPlayerData
{
public:
    CleanDecorationPlayerData() = default;
    explicit CleanDecorationPlayerData(PlayerData* player);
    CleanDecorationPlayerData(const std::string& uid, const std::string& name, const std::string& picture, int level,
                              int avatar, int avatarFrame);

    /// Only the name is known.
    bool isLessData() const { return level == 0 && avatar == 0 && avatarFrame == 0; }
    PlayerData* createPlayerData() const;

    std::string uid;
    std::string name;
    std::string picture;
    std::string storedPicture; ///< its file on the device
    int level = 0;
    int avatar = 0;
    int avatarFrame = 0;
};
