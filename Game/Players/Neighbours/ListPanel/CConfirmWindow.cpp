/*
 * Shows a player's avatar and level with a confirming text, in a window that opens and closes by
 * animation. After create has built the layout, initialize has to be called to fill it in. The OK
 * button only starts the closing; the layer leaves the farm scene when the closing animation has
 * ended.
 */
#include "Game/Players/Neighbours/ListPanel/CConfirmWindow.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

namespace
{
enum Area : int
{
    AreaAvatar = 1,
    AreaLevel,
    AreaTitle,
    AreaName,
    AreaText,
    AreaMenu
};
constexpr int okButton = 1;
}

CConfirmWindow* CConfirmWindow::create()
{
    auto* const window = new CConfirmWindow;
    return engine::autoreleased(window, window->init());
}

CConfirmWindow::CConfirmWindow() : QMLayer("CloseFriendConfirm.ccbi", true, "QMLayer_ConfirmWindow") {}

bool CConfirmWindow::initPanel()
{
    if (!QMLayer::initPanel())
        return false;
    // The other parts are looked up below this node by their Area tags. Without it the panel
    // fails, which is why later steps use it without a test.
    m_content = getPanel()->childByTag(1);
    return m_content;
}

bool CConfirmWindow::initMenu()
{
    const engine::Node* const menu = m_content->childByTag(AreaMenu);
    auto* const ok = menu ? dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(okButton)) : nullptr;
    // A layout without the button still counts as success.
    if (!ok)
        return true;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    ok->setTarget({this, &CConfirmWindow::onMenuPressed});
    menuItemAddFontAndSelected(Zentik::localized("OK"), font.fontFile, font.size, ok, true, false);
    return true;
}

void CConfirmWindow::initialize(PlayerData* player, int confirmType)
{
    // Type 0 means that there is nothing to confirm, so the window stays unfilled.
    if (!player || confirmType == 0)
        return;
    // Only types 1 and 2 have texts. The number in the key is one lower than the type: type 1
    // reads title_confirm_level0_close_friend, type 2 title_confirm_level1_close_friend. Another
    // type gets empty captions but still the avatar and level.
    const bool isKnown = confirmType == 1 || confirmType == 2;
    const std::string suffix = "_confirm_level" + std::to_string(confirmType - 1) + "_close_friend";
    const auto text = [&](const char* part)
    { return isKnown ? std::string(Zentik::localized((part + suffix).c_str())) : ""; };
    const std::string name = isKnown ? getApp()->getLocalizationManager()->getStringWithString(
                                           ("name" + suffix).c_str(), player->getName().c_str())
                                     : "";
    CFontManager& fonts = *CFontManager::shareFontManager();
    addCaption(m_content->childByTag(AreaTitle), text("title"), fonts.getDialogTitleFont());
    addCaption(m_content->childByTag(AreaName), name, fonts.getSpecialTextFont());
    addCaption(m_content->childByTag(AreaText), text("context"), fonts.getBodyTextFont(false));
    if (engine::Node* const avatar = m_content->childByTag(AreaAvatar))
        AvatarUtil::initNeighborAvatar(avatar, player->getCurrentAvatarFrame(), player->getCurrentAvatar(), player,
                                       false);
    if (engine::Node* const level = m_content->childByTag(AreaLevel))
        FX::addLvInfo(player->getLevel(), level);
}

void CConfirmWindow::closeWindow()
{
    GameScene::sharedInstance()->closeLayer(s_sLayerKey);
}

void CConfirmWindow::onEnter()
{
    QMLayer::onEnter();
    if (getCCBAnimationManager())
        getCCBAnimationManager()->runAnimationsForSequenceNamed("open");
}

void CConfirmWindow::completedAnimationSequenceNamed(const char* name)
{
    // The end of "open" must not close the window, so the name is compared, by content and not by
    // address.
    if (std::string_view(name) == "close")
        closeWindow();
}

void CConfirmWindow::onMenuPressed(engine::Object*)
{
    // Ignores further presses while the closing animation runs, so that it isn't started again.
    if (getHasClosed())
        return;
    setHasClosed(true);
    // Without an animation manager no end of an animation would be reported, so the window closes
    // at once.
    if (getCCBAnimationManager())
        getCCBAnimationManager()->runAnimationsForSequenceNamed("close");
    else
        closeWindow();
}
