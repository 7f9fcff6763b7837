/*
 * Lists the servers of CONSOLE_SERVERS as buttons and restarts the game on the one chosen. Both
 * init() and the handler split the same list, so a button's tag leads back to its server.
 */
#include "Game/Common/Console/CLaunchOptionLayer.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Game/Session/WebService/Configuration/CConfigFirstRun.h"
#include "Library/Util/Text.h"

namespace
{
/// Tags count from 1.
std::vector<std::string> getServers()
{
    std::vector<std::string> servers;
    Zentik::stringSplit(CONSOLE_SERVERS, " ", servers);
    return servers;
}
}

CLaunchOptionLayer* CLaunchOptionLayer::create()
{
    return engine::make<CLaunchOptionLayer>();
}

bool CLaunchOptionLayer::init()
{
    if (!initBoard({this, &CLaunchOptionLayer::onMenuPressed}))
        return false;
    int tag = 0;
    for (const std::string& server : getServers())
    {
        // The first button stands at 0.9 of the board's height with tag 1, the second at 0.78 with
        // tag 2.
        addButton(server.c_str(), 0.5f, 0.9f - 0.12f * static_cast<float>(tag), tag + 1);
        ++tag;
    }
    return true;
}

void CLaunchOptionLayer::onMenuPressed(engine::Object* sender)
{
    const auto* const item = dynamic_cast<engine::Node*>(sender);
    const std::vector<std::string> servers = getServers();
    const size_t tag = item ? static_cast<size_t>(item->getTag()) : 0;
    CWebContext* const web = getApp()->getWebContext();
    // A missing sender gives 0, and a negative tag becomes a huge size_t; both just close the
    // layer, as does the current server.
    if (tag < 1 || tag > servers.size() || servers[tag - 1] == web->getServiceURL())
        return close();

    const std::string& server = servers[tag - 1];
    web->setServiceURL(server.c_str());
    engine::UserDefaults::instance()->setString("saved_web", server);
    engine::UserDefaults::instance()->flush();
    // Removing the parent may release this layer, so the reference keeps it alive until the
    // handler ends.
    const engine::Ref<engine::Node> self(this);
    if (getParent())
        getParent()->removeFromParent();
    CConfigFirstRun::clearAllConfigCache();
    getApp()->startAnew();
}
