/*
 * Sets up a web request about layouts and covers the scene with a loading screen while it runs.
 * The screen is taken away by whichever comes first: an answer in accept, an error, or the end of
 * the request.
 */
#include "Game/Farm/Map/Editor/LayoutRequest.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/UI/Panel/CLoadingScreen.h"

namespace
{
constexpr int loadingTag = 1553;
}

LayoutRequest::LayoutRequest(const char* action)
{
    initWithMobile();
    setWebMethod(Zentik::WebMethodPost);
    setRequestType(action);
    addActionParams(action, true);
    addSceneParam();
}

LayoutRequest::~LayoutRequest()
{
    removeLoadingScreen();
}

void LayoutRequest::addSceneParam()
{
    const bool isHome = currentScene() == SceneTypeDefault;
    addEntry("scene", isHome ? "1" : "2");
}

void LayoutRequest::showLoadingScreen()
{
    const auto screen = engine::Ref<CLoadingScreen>::adopt(new CLoadingScreen);
    GameScene::sharedInstance()->addChild(screen, BIGGER_ZORDER, loadingTag);
    // Held weakly, as the scene owns the screen and may drop it first.
    m_loadingScreen = screen;
}

void LayoutRequest::removeLoadingScreen()
{
    // The strong reference keeps the screen alive while it is being removed.
    if (const engine::Ref<engine::Node> screen{m_loadingScreen.get()})
        screen->removeFromParent();
    m_loadingScreen = nullptr;
}

bool LayoutRequest::isWaiting()
{
    // Searches by tag, so it finds the screen of any request, not just of one.
    return GameScene::sharedInstance()->childByTag(loadingTag);
}

Zentik::IDataObject* LayoutRequest::accept(Zentik::IDataObject* root)
{
    removeLoadingScreen();
    // isAccepted is asked only about a dictionary. Anything else counts as no answer.
    return root && root->isDictionary() && isAccepted(root) ? root : nullptr;
}

void LayoutRequest::processError()
{
    removeLoadingScreen();
}

bool LayoutRequest::isOpen(engine::Node* panel)
{
    return panel && panel->getParent();
}
