/*
 * A console panel that carries the page's address from init() until the web view opens.
 */
#pragma once

#include "Game/Common/Console/ConsolePanel.h"

/// Shows the server's support page over the game.
class CToolsLayer : public ConsolePanel
{
public:
    static CToolsLayer* create();

    bool init() override;
    void onExit() override;
    void onMenuPressed(engine::Object* sender);

    const std::string& getURL() const { return m_url; }
    // Has an effect only before open() reads the address.
    void setURL(const std::string& url) { m_url = url; }

private:
    void addWebView(float);
    void open(const engine::Rect& frame);

    std::string m_url;
};
