/*
 * Makes a stroked title from two variants of the panel title font and centres it near the board's
 * top, at 96% of its height.
 */
#include "Game/Settings/SupportTitle.h"

#include "Engine/Scene/Node.h"
#include "Game/UI/Fx/FX.h"

void addSupportTitle(engine::Node& board, const std::string& text)
{
    constexpr int size = 25;
    CFontManager* const fonts = CFontManager::shareFontManager();
    engine::Node* const title = FX::createTitleStrokeFx(&board, text.c_str(), fonts->getPanelTitleFont(size, false),
                                                        fonts->getPanelTitleFont(size, true));
    // 14 / 25 = 0.56 of the size it was made in.
    title->setScale(14.0f / size); // as large as other titles on their ribbons
    title->setPosition(0.5f * board.getContentSize().width, 0.96f * board.getContentSize().height);
    board.addChild(title);
}
