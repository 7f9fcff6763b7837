#pragma once

#include "Engine/Base/Geometry.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/UI/Animation/CollectRewardData.h"
#include "Game/UI/Widget/IconData.h"

#include <array>
#include <span>
#include <string>

class HUDLayer;
class StoreData;

/// The player's tokens, by the numbers that servers and scripts know.
enum TokenId : int
{
    GreenToken = 1001,
    YellowToken = 1002,
    BlueToken = 1003,
    RedToken = 1004,
    PurpleToken = 1005,
    WheelToken = 1006,
    FestivalToken = 1007,
    CruisersToken = 1008
};

/// A kind of reward, and all that the game knows of it. Whoever shows, flies or pays a reward asks here, so that the
/// player gets what is shown. RewardKind.cpp has a line for each kind.
struct RewardKind
{
    IconType type = IconType_None; ///< None for what has no icon node
    const char* name = "";         ///< as servers, stories and scripts write it
    std::array<const char*, 3> otherNames = {};
    const char* typeName = name; ///< as IconNodeUtil calls it

    const char* title = nullptr;        ///< the key of what the player reads
    const char* icon = nullptr;         ///< a frame, as counters show it
    const char* sheet = nullptr;        ///< the icon's, when it isn't always loaded
    const char* picture = icon;         ///< for panels that show few rewards
    const char* bonusPicture = picture; ///< for the daily bonus

    /// Reward texts name it so, and let it fly to its counter: "+2 NorFerti".
    const char* flight = name;
    const char* pictureFlight = flight; ///< the same for what flies as its picture
    bool fliesFromIcon = true;          ///< whether a RewardIconNode lets it fly
    USER_PROPERTY_TYPE counter = kPropertyInvaild;
    engine::Point (HUDLayer::*place)() = nullptr; ///< where the daily bonus flies to; null: where tools are counted

    int token = 0; ///< a TokenId; 0 for what is no token
    bool (*pay)(int count) = nullptr;
    int collectKind = int{COLLECT_REWARD_DATA_OTHERS} + int{type}; ///< a CollectRewardKind
    const char* sound = "collecting.mp3";

    /// Whether it can stand beside others in a list of rewards.
    bool isReward() const { return type && (pay || token); }
};

/// In the order in which stories show and pay them, with items among them.
std::span<const RewardKind> getRewardKinds();

/// These answer null for what isn't known.
const RewardKind* findRewardKind(IconType type);
/// By any of its names. An item is named by its number, which is no kind's name.
const RewardKind* findRewardKind(const std::string& name);
/// By a word of the reward texts, whatever its case.
const RewardKind* findFlyingReward(const std::string& word);
const RewardKind* findToken(int token);
/// Null also for products and items.
const RewardKind* findRewardKind(const CollectRewardData& reward);
/// What an item turns into when it is bought or used, such as fertilizer. Null for one that is kept.
const RewardKind* findRewardKind(const StoreData& item);

/// "+3 Coins", by which reward texts let it fly, as its icon or as its picture.
std::string getRewardText(const IconData& reward, bool asPicture = false);

/// Gives the player so much of it. False when that isn't possible.
bool payReward(const RewardKind& kind, int count);
/// The same by any name, or by an item's number for the gift box. The reason is for the log.
bool payReward(const std::string& name, int count, const char* reason);
