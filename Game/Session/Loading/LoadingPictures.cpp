/*
 * Draws what several screens share, namely background, logo and version, and words the size of a
 * download. The pictures are placed by parts of the window, so they fit any shape of screen.
 */
#include "Game/Session/Loading/LoadingPictures.h"

#include "Framework/Context/CAppContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/ResourceFile.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Library/Util/CStringBuffer.h"

namespace
{
constexpr int belowTheBar = 1;
}

void addLoadingBackground(engine::Node* node)
{
    constexpr float squareScreen = 0.7f; ///< height by width
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // 1024 by 768 gives 0.75 and takes the squarer picture; 1920 by 1080 gives 0.56 and takes the
    // wide one.
    const bool isSquare = window.height / window.width > squareScreen;
    const std::string file = isSquare ? "loading_fk/loading_fk_ipad.png" : "loading_fk/loading_fk.png";
    engine::Sprite* const background =
        getApp()->getTextureManager()->spriteWithFileNameSafe(locateResource(file).c_str());
    const engine::Size size = background->getContentSize();
    background->setPosition(window.width / 2, window.height / 2);
    // The larger ratio covers the window without a gap. A picture of 1000 by 500 in a window of
    // 2000 by 1200 is scaled by 2.4, not 2, and loses 200 at each side.
    background->setScale(std::max(window.width / size.width, window.height / size.height));
    node->addChild(background, belowTheBar);
}

void addGameLogo(engine::Node* node, float x, float y, bool onTheRight)
{
    const std::string own = "loading_name_" + getApp()->getLocalizationManager()->getCurrentLanguage() + ".png";
    // A language without a logo of its own gets the English one.
    engine::Sprite* const logo = engine::Sprite::create(engine::Files::exists(own) ? own : "loading_name_en.png");
    if (!logo)
        return;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    logo->setAnchorPoint({onTheRight ? 1.f : 0.f, 1});
    // The anchor changes sides along with the place. With x at 0.05 and a window of 1000, the left
    // edge stands at 50, or the right edge at 950.
    logo->setPosition(window.width * (onTheRight ? 1 - x : x), window.height * y);
    node->addChild(logo, BIGGER_ZORDER);
}

void addAppVersion(engine::Node* node, int tag)
{
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getFarmIdFont();
    engine::Label* const label =
        engine::Label::create(getApp()->getAppContext()->getAppVersion(), font.fontFile, graphics.adjustedFontSize(6));
    const auto corner = static_cast<float>(graphics.getScreenRoundedRectangleOffset());
    label->setColor(font.color);
    label->setAnchorPoint({0, 0.5f});
    // The offset of the rounded screen corner is added so that the corner doesn't cut the text.
    label->setPosition(graphics.adjustedScale(corner + 5),
                       engine::Director::instance()->getWindowSize().height * 0.98f);
    node->removeChildByTag(tag);
    node->addChild(label, belowTheBar, tag);
}

std::string describeSize(uint64_t bytes)
{
    constexpr double kilo = 1024;
    const double kilobytes = static_cast<double>(bytes) / kilo;
    // 28344 bytes give "27.68KB" and 1572864 give "1.50MB". Exactly 1024 kilobytes still show as
    // "1024.00KB".
    const bool isLarge = kilobytes > kilo;
    return Zentik::CStringBuffer<32>(isLarge ? "%.2fMB" : "%.2fKB", isLarge ? kilobytes / kilo : kilobytes).toString();
}

std::string describeDownload(bool ofSettings, unsigned bytes)
{
    const char* const key = ofSettings ? "loading_download_config" : "loading_download_data";
    return getApp()->getLocalizationManager()->getStringWithString(key, describeSize(bytes).c_str());
}
