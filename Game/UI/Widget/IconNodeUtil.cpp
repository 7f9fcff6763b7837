/*
 * Answers questions about reward kinds from the table of RewardKind records, and treats items
 * apart because their names and pictures depend on an id. Names are turned into a kind first, and
 * the kind then leads to the record with its title, frames and sheet. Unknown kinds give an empty
 * string, null or false. The same table drives both the listing of a reward's contents and its
 * payment.
 */
#include "Game/UI/Widget/IconNodeUtil.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Progress/Stories/Reward/RewardsData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Widget/IconData.h"

#include <cstdlib>

namespace
{
const StoreData* findItem(const char* id)
{
    return id ? GlobalData::instance()->getStoreData(std::atoi(id)) : nullptr;
}

// The member pointer chooses which frame name of the record to use, so icons and larger pictures
// share one path.
engine::Sprite* createSprite(IconType type, const char* RewardKind::*look)
{
    const RewardKind* const kind = findRewardKind(type);
    if (!kind || !(kind->*look))
        return nullptr;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    // The sheet is loaded first, so that its frames can be found by name.
    if (kind->sheet)
        textures->loadTextureSheet(kind->sheet);
    return textures->spriteWithFrameNameSafe(kind->*look);
}
}

IconType IconNodeUtil::getIconType(const char* name)
{
    if (!name)
        return IconType_None;
    // Numbers are tested before the table: "12" is an item, while "0" and "-3" are looked up as
    // names. atoi reads leading digits, so "12abc" counts as an item too.
    if (std::atoi(name) > 0)
        return IconType_Item;
    const RewardKind* const kind = findRewardKind(name);
    return kind ? kind->type : IconType_None;
}

const char* IconNodeUtil::getTypeName(IconType type)
{
    const RewardKind* const kind = findRewardKind(type);
    return kind ? kind->typeName : "";
}

// The id is read only for items; the other kinds take their localized title.
std::string IconNodeUtil::getIconName(IconType type, const char* id)
{
    if (type == IconType_Item)
    {
        const StoreData* const item = findItem(id);
        return item ? item->getName() : "";
    }
    const RewardKind* const kind = findRewardKind(type);
    return kind && kind->title ? Zentik::localized(kind->title) : "";
}

engine::Sprite* IconNodeUtil::createIconSprite(IconType type)
{
    return createSprite(type, &RewardKind::icon);
}

engine::Sprite* IconNodeUtil::createPictureSprite(IconType type)
{
    return createSprite(type, &RewardKind::picture);
}

engine::Sprite* IconNodeUtil::createIconSprite(const char* name)
{
    return createIconSprite(getIconType(name));
}

engine::Sprite* IconNodeUtil::createItemSprite(int itemId, bool seedIcon)
{
    constexpr float smallest = 10; // an empty picture stands in for one that failed
    const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(itemId, seedIcon);
    engine::Sprite* const icon = path && QMUtils::fileExistsAtPath(path) ? engine::Sprite::create(path) : nullptr;
    const engine::Size size = icon ? icon->getContentSize() : engine::Size();
    // One side of 10 is enough: 10 x 4 passes, 9 x 9 gives null. A null icon has an empty size and
    // ends here as well.
    return size.width >= smallest || size.height >= smallest ? icon : nullptr;
}

void IconNodeUtil::getIconData(RewardsData* rewards, std::vector<IconData>& icons)
{
    if (!rewards)
        return;
    const auto add = [&icons](IconType type, int count, int id = 0)
    {
        // Counts of zero or less leave no record. What the vector already holds stays.
        if (count > 0)
            icons.emplace_back(type, count, id);
    };
    // The records follow the order of the table, with all items at the place of the item kind.
    for (const RewardKind& kind : getRewardKinds())
    {
        if (kind.type == IconType_Item)
            for (const auto& [id, count] : rewards->getItems())
                add(IconType_Item, count, id);
        else if (kind.isReward())
            add(kind.type, rewards->getAmount(kind));
    }
}

bool IconNodeUtil::addReward(IconType type, int count, const char* id)
{
    if (type == IconType_Item)
    {
        // The id is checked before the gift is made, so an unknown item credits nothing and
        // returns false.
        if (!findItem(id))
            return false;
        CGiftService::instance()->addGift(std::string(id), count, true, "icon_add_reward");
        return true;
    }
    const RewardKind* const kind = findRewardKind(type);
    return kind && payReward(*kind, count);
}
