/*
 * Copies a player into plain strings and numbers, so that a cleaner can be remembered by uid, and
 * builds a player from that copy again when a decoration has to show one.
 */
#include "Game/Objects/CollectingDecorations/CleanDecorationPlayerData.h"

#include "Game/Common/PlayerData.h"

CleanDecorationPlayerData::CleanDecorationPlayerData(PlayerData* player)
    : uid(player->getUid()), name(player->getName()), picture(player->getPic() ? player->getPic() : ""),
      storedPicture(player->getStrPicFileName()), level(player->getLevel()), avatar(player->getCurrentAvatar()),
      avatarFrame(player->getCurrentAvatarFrame())
{
}

CleanDecorationPlayerData::CleanDecorationPlayerData(const std::string& id, const std::string& username,
                                                     const std::string& pic, int farmLevel, int avatarId, int frameId)
    : uid(id), name(username), picture(pic), level(farmLevel), avatar(avatarId), avatarFrame(frameId)
{
    // Without a picture storedPicture stays empty, since its file name is derived from the
    // picture.
    if (!picture.empty())
        PlayerData::getStoragePicName(uid, picture, storedPicture);
}

PlayerData* CleanDecorationPlayerData::createPlayerData() const
{
    // Autoreleased, so a caller that keeps the player has to hold a reference.
    PlayerData* const player = engine::autoreleased(new PlayerData);
    player->setUid(uid.c_str());
    player->setName(name);
    player->setLevel(level);
    player->setPic(picture.c_str());
    player->setCurrentAvatar(avatar);
    player->setCurrentAvatarFrame(avatarFrame);
    return player;
}
