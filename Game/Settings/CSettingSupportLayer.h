#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

/// Shows the help desk, and leads to the forum and to questions and answers.
class CSettingSupportLayer : public CBaseLayer
{
public:
    /// Null when the layout is missing.
    static CSettingSupportLayer* create(bool social);
    explicit CSettingSupportLayer(bool social) : m_isSocial(social) {}
    ~CSettingSupportLayer() override;
    bool init() override;

    std::string getTitle();
    void closeWebView();

    void close() override;
    bool respondToBackBtn() override;

protected:
    void onMenuPressed(engine::Object* sender);
    void showWebView(float);

    bool m_isSocial; ///< only another title

private:
    engine::Weak<engine::Node> m_board;
};
