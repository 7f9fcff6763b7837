/*
 * Looks for a cookbook among the rewards when constructed and remembers its id. showAlertWindow
 * then asks the Lua side whether that book is already unlocked and, if not, opens a window with
 * this object as its delegate; the OK button leads to the book in the gift box.
 */
#include "Game/Goods/GiftBox/LuckyPackage/CStoveBookAdapter.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/UI/Alert/QMAlertWindow.h"

#include <cstdlib>

using Zentik::localized;

namespace
{
/// The first cookbook among the rewards, 0 for none.
int findBook(const std::vector<rewardItem>& rewards)
{
    for (const rewardItem& reward : rewards)
    {
        // Rewards named by kind give 0 here and are passed over, so only item ids reach the store
        // data.
        const int id = std::atoi(reward.item_type_.c_str());
        const StoreData* const item = id > 0 ? GlobalData::instance()->getStoreData(id) : nullptr;
        if (item && item->getType() == "stovebook")
            return id;
    }
    return 0;
}
}

CStoveBookAdapter::CStoveBookAdapter(const std::vector<rewardItem>& rewards) : m_bookId(findBook(rewards)) {}

bool CStoveBookAdapter::showAlertWindow()
{
    if (!m_bookId)
        return false;
    if (CLuaHelper::askBool("stove/controller.lua", "isBookUnlocked", {m_bookId}))
        return false;
    // The window keeps its delegate.
    QMAlertWindow::Show(0, localized("stove_get_new_recipe"), this, localized("OK"), localized("cancel"));
    return true;
}

void CStoveBookAdapter::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    if (index != AlertButtonOk)
        return;
    // The other layers go first, as closing them afterwards would take the new gift box layer
    // along.
    GameScene::sharedInstance()->closeAllLayers(nullptr);
    GameScene::sharedInstance()->showGiftBoxLayer(m_bookId, nullptr);
}
