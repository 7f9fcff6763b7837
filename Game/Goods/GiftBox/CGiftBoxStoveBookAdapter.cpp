/*
 * Asks the player whether to go on after a cookbook, then closes all layers and opens the stove at
 * that book, or the shop if the id is 0; a negative id asks nothing.
 */
#include "Game/Goods/GiftBox/CGiftBoxStoveBookAdapter.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/UI/Alert/QMAlertWindow.h"

CGiftBoxStoveBookAdapter::CGiftBoxStoveBookAdapter(int bookId) : m_bookId(bookId) {}

bool CGiftBoxStoveBookAdapter::showAlertWindow()
{
    if (m_bookId < 0)
        return false;
    // The alert keeps its delegate.
    QMAlertWindow::Show(0, Zentik::localized(m_bookId > 0 ? "stove_learn_recipe_succeed" : "stove_learn_recipe_error2"),
                        this, Zentik::localized("OK"), Zentik::localized("cancel"));
    return true;
}

void CGiftBoxStoveBookAdapter::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    constexpr int stove = 650007;
    if (index != AlertButtonOk)
        return;
    // Copied first, because closing the layers may release the alert and with it this adapter.
    const int book = m_bookId;
    GameScene::sharedInstance()->closeAllLayers();
    if (book > 0)
        CLuaHelper::executeGlobalFunction("stove/controller.lua", "showStoveLayerWithBookId", {book});
    else
        showInShop(stove);
}
