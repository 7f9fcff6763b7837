#pragma once

#include "Game/Common/PlayerData.h"

#include <string>
#include <vector>

/// The neighbour whose farm is shown or was chosen last, with what helping there means. There is only one, which
/// CNeighborList keeps.
class NeighborData : public PlayerData
{
public:
    /// Its place in the sorted list that it was chosen from.
    int getNeighborIndex() const { return m_neighborIndex; }
    void setNeighborIndex(int index) { m_neighborIndex = index; }
    /// What helping pays.
    int getAwardXp() const { return m_awardXp; }
    void setAwardXp(int experience) { m_awardXp = experience; }
    int getAwardCoins() const { return m_awardCoins; }
    void setAwardCoins(int coins) { m_awardCoins = coins; }
    /// Percent by which fertilizing makes a plant grow.
    float getHelpPercentage() const { return m_helpPercentage; }
    void setHelpPercentage(float percentage) { m_helpPercentage = percentage; }
    bool getCanhelp() const { return m_canHelp; }
    void setCanHelp(bool can) { m_canHelp = can; }
    /// The player has liked this farm.
    bool getIsLiked() const { return m_isLiked; }
    void setIsLiked(bool liked) { m_isLiked = liked; }
    /// How often the neighbour was asked to come back.
    int getPullBackTimes() const { return m_pullBackTimes; }
    void setPullBackTimes(int times) { m_pullBackTimes = times; }
    int getSelFarmSignId() const { return m_farmSignId; }
    void setSelFarmSignId(int id) { m_farmSignId = id; }
    bool getHasShare() const { return m_hasShare; }
    void setHasShare(bool share) { m_hasShare = share; }
    bool getLabUnLock() const { return m_labUnlocked; }
    void setLabUnLock(bool unlocked) { m_labUnlocked = unlocked; }
    int getLabBarnLevel() const { return m_labBarnLevel; }
    void setLabBarnLevel(int level) { m_labBarnLevel = level; }
    std::vector<int>& getClassRecord() { return m_classRecord; }
    void setClassRecord(const std::vector<int>& classes) { m_classRecord = classes; }

    /// Seconds. Setting it also makes the text of the time that remains, which is null before.
    int getHelpedTime() const { return m_helpedTime; }
    void setHelpedTime(int seconds);
    const char* getTimeRemainingStr() const;

    /// The record of the list that this one was copied from.
    PlayerData* getPlayerData() const { return m_playerData.get(); }
    /// Copies who the player is. What belongs to the farm stays until the farm has come.
    void setPlayerData(PlayerData* player);

private:
    int m_awardXp = 0;
    int m_awardCoins = 0;
    bool m_canHelp = false;
    bool m_isLiked = false;
    int m_helpedTime = 0;
    int m_neighborIndex = 0;
    std::string m_timeRemaining;
    int m_pullBackTimes = 0;
    float m_helpPercentage = 0;
    int m_farmSignId = 0;
    bool m_hasShare = false;
    bool m_labUnlocked = false;
    std::vector<int> m_classRecord;
    int m_labBarnLevel = 0;
    engine::Weak<PlayerData> m_playerData;
};
