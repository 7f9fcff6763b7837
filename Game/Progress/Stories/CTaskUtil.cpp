/*
 * Builds the helper buttons of a subtask, one that leads to where the work is done and one that
 * skips the rest for a price. addMenuItemForSubTask gets the progress text and the goto caption
 * from the task service, takes the price from getPriceToSkip and appends what applies to the
 * caller's list. Both buttons share one handler, so the tag set on each is what tells them apart.
 * Nothing is kept between calls.
 */
#include "Game/Progress/Stories/CTaskUtil.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/SubTaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"

#include <algorithm>
#include <cmath>
#include <string_view>

using engine::MenuItemSprite;
using engine::Sprite;

namespace
{
// Compared with an item's producer before the catalogue is asked, so it needs no entry there.
constexpr int kitchen = 600000;
constexpr const char* gotoPicture = "button_green1.png";
constexpr int skipIconTag = 1;
constexpr const char* skipPicture = "button_blue1.png";

MenuItemSprite* createSkipButton(int price, const engine::MenuHandler& handler)
{
    const std::string text = getApp()->getLocalizationManager()->getStringWithInt("task_skip_for_rp", price);
    MenuItemSprite* const button = CTaskUtil::createMenuItemForSubTask(text, skipPicture, handler);
    Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe("icon_rc0.png");
    icon->setScale(0.9f);
    button->addChild(icon, 1, skipIconTag);
    // The content size ignores the scale, so the width is multiplied by 0.9 to give the room the
    // icon really takes beside the text.
    QMUtils::setIconButtonContentCenter(button, icon, icon->getScale() * icon->getContentSize().width, 1);
    button->setTag(kTagSkipWithRp);
    return button;
}
}

void CTaskUtil::setCaption(MenuItemSprite* button, const char* key)
{
    constexpr int fontSize = 13;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
    menuItemAddFontAndSelected(key, font.fontFile, font.size, button, true, true);
}

void CTaskUtil::addMenuItemForSubTask(std::vector<MenuItemSprite*>& items, SubTaskData* subTask, int progress,
                                      std::string& progressText, int, const engine::MenuHandler& handler)
{
    if (!subTask)
        return;
    CTaskService* const tasks = CTaskService::instance();
    progressText = tasks->getSubTaskProgressString(subTask, progress);
    int tag = 0;
    // A null text means there is no goto button, and the tag is then dropped. It is 0 unless the
    // call sets it.
    if (const char* const text = tasks->getSubTaskGotoString(subTask, tag))
    {
        items.push_back(createMenuItemForSubTask(text, gotoPicture, handler));
        items.back()->setTag(tag);
    }
    // A finished subtask normally has a price of 0 and so gets no skip button.
    if (const int price = getPriceToSkip(*subTask, progress); price >= 1)
        items.push_back(createSkipButton(price, handler));
}

MenuItemSprite* CTaskUtil::createMenuItemForSubTask(const std::string& text, const char* frameName,
                                                    const engine::MenuHandler& handler)
{
    constexpr int fontSize = 12;
    // Called twice so that the normal and the selected state each get a sprite of their own
    // instead of sharing one node.
    const auto makePicture = [=] { return getApp()->getTextureManager()->spriteWithFrameNameSafe(frameName); };
    MenuItemSprite* const button = MenuItemSprite::create(makePicture(), makePicture(), nullptr, handler);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
    menuItemAddFontAndSelected(text.c_str(), font.fontFile, font.size, button, true, true);
    return button;
}

int CTaskUtil::getPriceToSkip(const SubTaskData& subTask, int progress)
{
    const int total = subTask.getTotal();
    // Tested before the progress, so with this flag the price is the whole sum however much is
    // already done.
    if (subTask.isUseAllRp())
        return subTask.getSpendRp();
    // Also keeps a total of 0 out of the division below.
    if (total <= 0 || progress >= total)
        return 0;
    const float missing = static_cast<float>(total - progress) / static_cast<float>(total);
    // With a total of 10, a progress of 7 and a full price of 5, the missing share is 0.3, which
    // makes 1.5 and is rounded up to 2. Anything missing from a subtask with a positive price thus
    // costs at least 1.
    return static_cast<int>(std::ceil(missing * static_cast<float>(subTask.getSpendRp())));
}

void CTaskUtil::getTitleAndTagForToSellItem(SubTaskData* subTask, std::string& title, int& tag)
{
    const GlobalData* const catalogue = GlobalData::instance();
    const StoreData* const item =
        subTask ? catalogue->getStoreData(std::string(subTask->getFilter())) : nullptr; // "coins" is none
    // An item whose producer is 0 can't be traced to a place, so it ends like an unknown one.
    if (!item || !item->getProducer())
        return;
    const auto answer = [&](const char* key, int place)
    {
        title = Zentik::localized(key);
        tag = place;
    };
    if (item->getProducer() == kitchen)
        return answer("kitchen_craft", kTagCraft);

    constexpr std::string_view producerTypes[] = {"seeds", "animals", "gear", "trees"};
    const StoreData* const producer = catalogue->getStoreData(item->getProducer());
    if (!producer ||
        std::find(std::begin(producerTypes), std::end(producerTypes), producer->getType()) == std::end(producerTypes))
        return;
    // An area with the producer's id on the map means there is somewhere to go. Without one the
    // way leads to the shop, to get the producer first.
    if (CGameMapHelper::getArea(producer->getId()))
        answer("task_go_to_farm", kTagGotoFarm);
    else
        answer("task_go_to_shop", kTagGotoShopForProducer);
}

bool CTaskUtil::shouldTMTaskUseNewPanel(int storyId)
{
    // The Lua script decides, with the story id as its one argument.
    return CLuaHelper::askBool("time_machine/controller.lua", "time_machine_shouldUseNewPanel", {storyId});
}
