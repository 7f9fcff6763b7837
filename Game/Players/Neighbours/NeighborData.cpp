/*
 * Fills the record of one chosen neighbour from a player of a list. setPlayerData() takes the
 * values over through the base class's getters and setters, one pair at a time, so a new property
 * of PlayerData reaches this record only once a line for it is added here. The farm's own values
 * are set separately through the header's setters. setHelpedTime() also keeps a finished text,
 * which getTimeRemainingStr() hands out.
 */
#include "Game/Players/Neighbours/NeighborData.h"

#include "Game/Common/Util/QMUtils.h"
#include "Library/Platform/CDateTime.h"
#include "Library/Util/NearestInt.h"

namespace
{
/// Passes one value of a player on to another one.
struct Copy
{
    const PlayerData& from;
    PlayerData& to;

    // T and V are deduced apart, so a getter that returns a const reference still fits a setter
    // that takes a value, as long as one converts to the other. The getter has to be const,
    // because the source is.
    template <class T, class V> void operator()(T (PlayerData::*get)() const, void (PlayerData::*set)(V)) const
    {
        (to.*set)((from.*get)());
    }
};
}

void NeighborData::setHelpedTime(int seconds)
{
    m_helpedTime = seconds;
    // The text is worked out once, at the moment of the call, and does not run on by itself. To
    // show a newer remaining time, set the helped time again.
    m_timeRemaining = Zentik::CDateTime::getTimeSpanString(nearestInt(QMUtils::getTimeDifference(seconds)), false);
}

const char* NeighborData::getTimeRemainingStr() const
{
    // The pointer belongs to m_timeRemaining, so the next setHelpedTime() can make it invalid.
    return m_timeRemaining.empty() ? nullptr : m_timeRemaining.c_str();
}

void NeighborData::setPlayerData(PlayerData* player)
{
    // These three steps come before the early return, so passing null also drops the old link, the
    // lab flag and the class record. The other copied values then stay as they were.
    m_playerData = player;
    m_labUnlocked = false;
    m_classRecord.clear();
    // A record given itself has nothing to copy, and its setters would be fed from the very fields
    // that they write.
    if (!player || player == this)
        return;

    const Copy copy{*player, *this};
    copy(&PlayerData::getGold, &PlayerData::setGold);
    copy(&PlayerData::getMoney, &PlayerData::setMoney);
    copy(&PlayerData::getRank, &PlayerData::setRank);
    copy(&PlayerData::getExperience, &PlayerData::setExperience);
    copy(&PlayerData::getLevel, &PlayerData::setLevel);
    copy(&PlayerData::getOP, &PlayerData::setOP);
    copy(&PlayerData::getGasCount, &PlayerData::setGasCount);
    // The sprinkler count is kept per farm and its getter takes the farm's number, which Copy
    // cannot pass on. Farms count from 1.
    for (const int farm : {1, 2})
        setsprinklersCount(player->getsprinklersCount(farm), farm);
    copy(&PlayerData::gettotalSprinklersCount, &PlayerData::settotalSprinklersCount);
    copy(&PlayerData::getNeighborsCount, &PlayerData::setNeighborsCount);
    copy(&PlayerData::getIsSendGift, &PlayerData::setIsSendGift);
    copy(&PlayerData::getIsWishGift, &PlayerData::setIsWishGift);
    copy(&PlayerData::getIsInviteWarehouseLevelUp, &PlayerData::setIsInviteWarehouseLevelUp);
    copy(&PlayerData::getIsInviteIncompleteWarehouse, &PlayerData::setIsInviteIncompleteWarehouse);
    copy(&PlayerData::getIsNpc, &PlayerData::setIsNpc);
    copy(&PlayerData::getLastLoginTime, &PlayerData::setLastLoginTime);
    copy(&PlayerData::getFertilizersCount, &PlayerData::setFertilizersCount);
    copy(&PlayerData::getFertilizersMaxCount, &PlayerData::setFertilizersMaxCount);

    // This setter wants a C string, so the call is written out instead of going through Copy.
    setUid(player->getUid().c_str());
    copy(&PlayerData::getDisplayId, &PlayerData::setDisplayId);
    copy(&PlayerData::getPlatformId, &PlayerData::setPlatformId);
    copy(&PlayerData::getName, &PlayerData::setName);
    copy(&PlayerData::getPic, &PlayerData::setPic);
    copy(&PlayerData::getCurrentAvatar, &PlayerData::setCurrentAvatar);
    copy(&PlayerData::getCurrentAvatarFrame, &PlayerData::setCurrentAvatarFrame);

    // The setter has a second argument, which again rules Copy out.
    setRelationExp(player->getRelationExp(), false);
    copy(&PlayerData::getIsFavorite, &PlayerData::setIsFavorite);
    copy(&PlayerData::getFriendRequestConfirmed, &PlayerData::setFriendRequestConfirmed);
    copy(&PlayerData::getCloseFriendConfirmed, &PlayerData::setCloseFriendConfirmed);
    copy(&PlayerData::getRareseedsHelpedTimes, &PlayerData::setRareseedsHelpedTimes);
    copy(&PlayerData::getIntUserId, &PlayerData::setIntUserId);
    copy(&PlayerData::getIsMarketOnSale, &PlayerData::setIsMarketOnSale);
    copy(&PlayerData::getIsLuckyWheelOnSale, &PlayerData::setIsLuckyWheelOnSale);
    copy(&PlayerData::getIsTemporaryNeighbor, &PlayerData::setIsTemporaryNeighbor);
    copy(&PlayerData::getIsTemporaryNeighborAdding, &PlayerData::setIsTemporaryNeighborAdding);
    copy(&PlayerData::getIsTemporaryNeighborAddingSend, &PlayerData::setIsTemporaryNeighborAddingSend);
    copy(&PlayerData::getPetTeamUnlocked, &PlayerData::setPetTeamUnlocked);
    copy(&PlayerData::getVipLevel, &PlayerData::setVipLevel);
    copy(&PlayerData::getLikeNum, &PlayerData::setLikeNum);
    copy(&PlayerData::getVisitTimes, &PlayerData::setVisitTimes);
    copy(&PlayerData::getReceivedGiftsNum, &PlayerData::setReceivedGiftsNum);
    copy(&PlayerData::getLoggedDays, &PlayerData::setLoggedDays);
    copy(&PlayerData::getShowInfoToNeighbors, &PlayerData::setShowInfoToNeighbors);
    copy(&PlayerData::getRegisterTime, &PlayerData::setRegisterTime);
    copy(&PlayerData::getBlockTempChat, &PlayerData::setBlockTempChat);
    copy(&PlayerData::getBlockAllChat, &PlayerData::setBlockAllChat);
    copy(&PlayerData::getNotificationOpen, &PlayerData::setNotificationOpen);
}
