#pragma once

#include "Engine/Base/Object.h"

/// The kinds of reward that have an icon. Servers and scripts know the numbers.
enum IconType : int
{
    IconType_None = 0,
    IconType_Item = 1,
    IconType_Coins = 2,
    IconType_RC = 3,
    IconType_NorFertilizer = 4,
    IconType_SupFertilizer = 5,
    IconType_NorKettle = 6,
    IconType_SupKettle = 7,
    IconType_GreenToken = 8,
    IconType_YellowToken = 9,
    IconType_OP = 10,
    IconType_Power = 11,
    IconType_Gas = 12,
    IconType_NorSaw = 13,
    IconType_SupSaw = 14,
    IconType_DevelopPoints = 15,
    IconType_Experience = 16,
    IconType_BlueToken = 17,
    IconType_PurpleToken = 18,
    IconType_WheelToken = 19,
    IconType_RedToken = 20,
    IconType_FestivalToken = 21,
    IconType_FriendlyPoints = 22,
    IconType_Essence = 23,
    IconType_Fluid = 24,
    IconType_TradeCurrency = 25,
    IconType_Path = 26, ///< a picture given by its path
    IconType_CleanTicket = 27,
    IconType_Dice = 28,
    IconType_GalleryToken = 29,
    IconType_PetCookie = 30
};

/// Kind, item and count of one reward.
class IconData : public engine::Object
{
public:
    explicit IconData(IconType type_ = IconType_None, int count_ = 0, int id_ = 0) : type(type_), id(id_), count(count_)
    {
    }
    static IconData* create(IconType type, int count, int id);

    IconType type;
    int id; ///< of the item; 0 for all other kinds
    int count;
};
