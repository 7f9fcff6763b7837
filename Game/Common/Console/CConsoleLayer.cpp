/*
 * Opens the console's menu over the running scene and leads on to the server list or the tools
 * page. Both are added as children of this layer, which lets them take the whole console down by
 * removing their parent.
 */
#include "Game/Common/Console/CConsoleLayer.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Game/Common/Console/CConsoleController.h"
#include "Game/Common/Console/CLaunchOptionLayer.h"
#include "Game/Common/Console/CToolsLayer.h"

namespace
{
enum Tag
{
    // Must stay 0, the tag of the layout's own close button.
    TagClose = 0,
    TagServers = 1,
    TagTools = 2
};
}

CConsoleLayer* CConsoleLayer::create()
{
    return engine::make<CConsoleLayer>();
}

bool CConsoleLayer::show()
{
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (!scene || !CConsoleController::instance()->getEnabled())
        return false;
    CConsoleLayer* const layer = create();
    if (layer)
        scene->addChild(layer);
    // The pointer converts to bool, so a failed creation also gives false.
    return layer;
}

bool CConsoleLayer::init()
{
    if (!initBoard({this, &CConsoleLayer::onMenuPressed}))
        return false;
    addTitle("Console", 25);
    addButton("Select server to reload...", 0.5f, 0.78f, TagServers);
    addButton("Tools...", 0.5f, 0.58f, TagTools);
    return true;
}

void CConsoleLayer::onMenuPressed(engine::Object* sender)
{
    const auto* const item = dynamic_cast<engine::Node*>(sender);
    if (!item)
        return;
    // Stays null for the close button and for unknown tags, so nothing is added after close().
    engine::Node* layer = nullptr;
    if (item->getTag() == TagServers)
        layer = CLaunchOptionLayer::create();
    else if (item->getTag() == TagTools)
        layer = CToolsLayer::create();
    else if (item->getTag() == TagClose)
        close();
    if (layer)
        addChild(layer);
}
