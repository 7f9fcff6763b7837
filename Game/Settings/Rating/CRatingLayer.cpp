/*
 * Shows the rating question as a queued popup and passes the answer to the rating controller. The
 * layout fills m_nodes by name, then initPanel() and initMenu() add texts and handlers. An answer
 * starts the "close" sequence, and only its end takes the panel off the queue. The closed flag,
 * shared by the buttons, the back button and close(), lets one answer through.
 */
#include "Game/Settings/Rating/CRatingLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Settings/Rating/CRatingController.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>

CRatingLayer* CRatingLayer::create()
{
    return engine::make<CRatingLayer>();
}

CRatingLayer::CRatingLayer() : QMLayer("rating.ccbi", false, "CRatingLayer") {}

bool CRatingLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, engine::Node* node)
{
    return m_nodes.assign(name, node);
}

bool CRatingLayer::initPanel()
{
    if (!QMLayer::initPanel())
        return false;
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.color = {112, 55, 15};
    addCaption(m_nodes.get("description"), Zentik::localized("rate_des_new"), font);
    return true;
}

bool CRatingLayer::initMenu()
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    // The close button has no caption but goes through the same steps, so it is required like the
    // others.
    for (const auto& [name, caption] : {std::pair("menuItemNow", "rate_now"), std::pair("menuItemLater", "rate_later"),
                                        std::pair("menuItemNever", "do_not_ask_btn"), std::pair("menuItemClose", "")})
    {
        auto* const button = m_nodes.get<engine::MenuItemSprite>(name);
        if (!button)
            return false;
        button->setTarget({this, &CRatingLayer::onMenuPressed});
        menuItemAddFontAndSelected(caption, font.fontFile, font.size, button, true, false);
    }
    return true;
}

void CRatingLayer::onEnter()
{
    QMLayer::onEnter();
    getCCBAnimationManager()->runAnimationsForSequenceNamed("open");
}

void CRatingLayer::onMenuPressed(engine::Object* sender)
{
    // The panel stays on screen while "close" plays, so further presses have to be ignored.
    if (getHasClosed())
        return;
    CRatingController* const rating = controllers()->getRatingController();
    if (sender == m_nodes.get("menuItemNow"))
        rating->rateNow();
    else if (sender == m_nodes.get("menuItemLater"))
        rating->rateLater();
    else if (sender == m_nodes.get("menuItemNever"))
        rating->neverAskAgain();
    // The close button matches none of the cases above: the panel goes without an answer, and the
    // schedule stays as it was.
    close();
}

bool CRatingLayer::respondToBackBtn()
{
    // Back counts as "later". The flag is tested first because close() sets it, and a second press
    // must not answer again.
    if (!getHasClosed())
        controllers()->getRatingController()->rateLater();
    close();
    return true;
}

void CRatingLayer::close()
{
    if (getHasClosed())
        return;
    // Set before the animation starts, so that no second "close" sequence can begin.
    setHasClosed(true);
    getCCBAnimationManager()->runAnimationsForSequenceNamed("close");
}

void CRatingLayer::completedAnimationSequenceNamed(const char* name)
{
    // Any other sequence leads to "idle", including "idle" itself, which therefore repeats until
    // the panel closes.
    if (std::string_view(name) == "close")
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else
        getCCBAnimationManager()->runAnimationsForSequenceNamed("idle");
}
