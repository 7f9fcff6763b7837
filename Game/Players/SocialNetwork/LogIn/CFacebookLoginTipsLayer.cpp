/*
 * Fills the tips panel with a title and up to five left-aligned tips, taken from the controller.
 * Closing goes back through the controller, which removes the panel by name.
 */
#include "Game/Players/SocialNetwork/LogIn/CFacebookLoginTipsLayer.h"

#include "Game/Players/SocialNetwork/LogIn/CFacebookLoginReminderController.h"
#include "Game/UI/Text/Captions.h"

CFacebookLoginTipsLayer* CFacebookLoginTipsLayer::create()
{
    return engine::make<CFacebookLoginTipsLayer>();
}

// Tips1 to Tips5 must match the names in initTexts(), which looks the nodes up again.
CFacebookLoginTipsLayer::CFacebookLoginTipsLayer()
    : LoginPromptLayer("FacebookLoginTips.ccbi",
                       {"Title", "Tips1", "Tips2", "Tips3", "Tips4", "Tips5", "ConnectButton"})
{
}

std::string CFacebookLoginTipsLayer::getTitle() const
{
    return controller()->getTipsTitleText();
}

void CFacebookLoginTipsLayer::initTexts()
{
    const CFacebookLoginReminderController& texts = *controller();
    const std::pair<const char*, std::string> tips[] = {{"Tips1", texts.getTips1Text()},
                                                        {"Tips2", texts.getTips2Text()},
                                                        {"Tips3", texts.getTips3Text()},
                                                        {"Tips4", texts.getTips4Text()},
                                                        {"Tips5", texts.getTips5Text()}};
    // A tip with an empty text is skipped and the others keep their own nodes: if only the fourth
    // is empty, Tips4 stays bare and Tips5 still gets the fifth text.
    for (const auto& [node, text] : tips)
        if (!text.empty())
            addCaption(getMember(node), text, CFontManager::shareFontManager()->getBodyTextFont(false),
                       engine::HorizontalAlignment::Left);
}

void CFacebookLoginTipsLayer::leave()
{
    controller()->closeTips();
}
