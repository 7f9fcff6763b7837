/*
 * Asks whether to open the stove at a newly bought recipe book, and on OK hands the book's id to
 * the stove script. The alert calls back into clickedButtonAtIndex, so this object has to outlast
 * it.
 */
#include "Game/Goods/Shop/CShopCellStoveBookAdapter.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/UI/Alert/QMAlertWindow.h"

bool CShopCellStoveBookAdapter::showAlertWindow()
{
    // The alert keeps its delegate until it is answered.
    return m_bookId >= 1 && QMAlertWindow::Show(0, Zentik::localized("stove_learn_recipe_succeed"), this,
                                                Zentik::localized("OK"), Zentik::localized("cancel"));
}

void CShopCellStoveBookAdapter::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    // Cancel needs no action, since the book is already bought.
    if (index != AlertButtonOk)
        return;
    GameScene::sharedInstance()->closeAllLayers();
    CLuaHelper::executeGlobalFunction("stove/controller.lua", "showStoveLayerWithBookId", {m_bookId});
}
