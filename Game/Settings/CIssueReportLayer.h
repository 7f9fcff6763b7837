#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

/// Starts an e-mail to support about the problem that the player chooses.
class CIssueReportLayer : public CBaseLayer
{
public:
    /// Null when the layout is missing.
    static CIssueReportLayer* create();
    bool init() override;

    bool respondToBackBtn() override;

protected:
    /// At a part of the panel's size.
    void addMenuItem(const std::string& text, const engine::Point& part, int tag);
    void buildEmailBody(std::string& body, const std::string& category);
    void onMenuPressed(engine::Object* sender);

private:
    engine::Weak<engine::Node> m_board;
};
