/*
 * Fits the engine's view to the window and picks the resource folders that go with it. init()
 * reads the frame size, lets one fit method per platform set the resolution size, scales and type,
 * and then derives both folders from that type, so the fit has to come first. Small Android
 * screens go on to 16-bit mode, which fits the view again and changes the type. The conversions
 * further down only read these results and the view's present scale.
 */
#include "Framework/Graphics/CGraphicsContext.h"

#include "Engine/Files/Files.h"
#include "Engine/Platform/Device.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Node.h"
#include "Engine/Scene/View.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CLocalResourceManager.h"
#include "Framework/Resourcing/CResourceManager.h"

#include <algorithm>

namespace Zentik
{
namespace
{
// Indexed by ResolutionType, so the order must follow that enum. The last two Android types share
// a folder.
constexpr const char* folderNames[] = {"iphone", "iphonehd", "iphone5hd",  "ipad",
                                       "ipadhd", "android",  "android_ld", "android_ld"};

const engine::Size androidBasis(960, 640);
const engine::Size padBasis(1024, 768);
constexpr float sharpPhoneWidth = 960;   ///< pixels
constexpr float longPhoneWidth = 568;    ///< points
constexpr float largeScreenWidth = 1000; ///< pixels; smaller ones get smaller textures

engine::View* view()
{
    return engine::Director::instance()->getView();
}

// Whatever is neither iPhone nor iPad counts as Android, which agrees with the default case in
// init().
bool isAndroid()
{
    const engine::Platform platform = engine::getTargetPlatform();
    return platform != engine::Platform::IPhone && platform != engine::Platform::IPad;
}
}

void CGraphicsContext::init()
{
    // fitAndroid() divides this size, so it must be read before the fit; the other two fits ask
    // the view themselves.
    m_screenSize = view()->getFrameSize();
    switch (engine::getTargetPlatform())
    {
    case engine::Platform::IPad:
        fitPad();
        break;
    case engine::Platform::IPhone:
        fitPhone();
        break;
    default:
        fitAndroid(engine::View::showAll);
    }
    // One short side is enough: 960 x 640 is small by both tests, 1280 x 720 by neither.
    const bool isSmall =
        isAndroid() && (m_screenSize.width < largeScreenWidth || m_screenSize.height <= androidBasis.height);

    // Needed on small screens too, because set16BitMode(true) renews only the search folder and
    // not this one.
    initCachePath();
    initResolutionPath();
    if (isSmall)
        set16BitMode(true);
}

/// One side as long as its basis, the other one longer, as the window's shape asks.
void CGraphicsContext::fitAndroid(int policy)
{
    // The smaller ratio wins, so neither side falls below its basis. For 1280 x 720 the ratios are
    // 1.333 and 1.125; dividing by 1.125 gives about 1138 x 640.
    const double k =
        std::min(double(m_screenSize.width) / androidBasis.width, double(m_screenSize.height) / androidBasis.height);
    m_resolutionSize = {static_cast<float>(m_screenSize.width / k), static_cast<float>(m_screenSize.height / k)};
    m_resolutionType = ResolutionTypeAndroidHD;
    m_refScale = 2;
    view()->setDesignResolution(m_resolutionSize.width, m_resolutionSize.height, policy);
}

void CGraphicsContext::fitPad()
{
    const engine::Size frame = view()->getFrameSize();
    // The longer side, measured against 4:3, is pinned to its basis and the other one shrinks, so
    // the design scale is at most 1. A 2048 x 1280 frame gives 1024 x 640, a design scale of 0.833
    // and a content scale of 1.2.
    if (frame.width / frame.height > padBasis.width / padBasis.height)
    {
        m_resolutionSize = {padBasis.width, frame.height / (frame.width / padBasis.width)};
        m_designScale = m_resolutionSize.height / padBasis.height;
    }
    else
    {
        m_resolutionSize = {frame.width / (frame.height / padBasis.height), padBasis.height};
        m_designScale = m_resolutionSize.width / padBasis.width;
    }
    m_resolutionType = ResolutionTypeiPad;
    m_refScale = 2;
    engine::Director::instance()->setContentScaleFactor(1 / m_designScale);
    view()->setDesignResolution(m_resolutionSize.width, m_resolutionSize.height, engine::View::fillScreen);
}

void CGraphicsContext::fitPhone()
{
    constexpr float pictureHeight = 640; ///< of a full screen, in pixels
    engine::Director* const director = engine::Director::instance();
    const engine::Size frame = view()->getFrameSize();
    m_isTall = frame.width / frame.height >= 2;
    if (m_isTall)
        m_roundedCornerOffset = 30;

    m_refScale = 1;
    m_resolutionSize = {designWidth, designHeight};
    // The order of the tests matters: an exact height of 320 wins even over a tall shape. The
    // first three branches keep the 480 x 320 set above, and the low-end one leaves the content
    // scale factor untouched.
    if (frame.height == designHeight)
    {
        m_resolutionType = ResolutionTypeiPhoneHD;
        director->setContentScaleFactor(2);
    }
    else if (frame.width == sharpPhoneWidth && getEngine()->getDeviceContext()->isLowEndDevice())
        m_resolutionType = ResolutionTypeiPhone;
    else if (frame.width == sharpPhoneWidth)
    {
        m_resolutionType = ResolutionTypeiPhoneHD;
        director->setContentScaleFactor(pictureHeight / m_resolutionSize.height);
    }
    else if (m_isTall)
    {
        // A 2436 x 1125 frame with a device scale of 3 becomes 812 x 375, so the design scale is
        // 375 / 320 = 1.17 and the content scale 1.71.
        m_resolutionType = ResolutionTypeiPhone5HD;
        m_resolutionSize = frame / view()->getDeviceScale();
        m_designScale = m_resolutionSize.height / designHeight;
        director->setContentScaleFactor(2 / m_designScale);
    }
    else
    {
        m_resolutionType = ResolutionTypeiPhone5HD;
        m_resolutionSize = {longPhoneWidth, designHeight};
        director->setContentScaleFactor(pictureHeight / m_resolutionSize.height);
    }
    view()->setDesignResolution(m_resolutionSize.width, m_resolutionSize.height, engine::View::fillScreen);
}

void CGraphicsContext::set16BitMode(bool on)
{
    if (m_is16Bit == on)
        return;
    m_screenSize = view()->getFrameSize();
    if (isAndroid())
        fitAndroid(engine::View::fillScreen);
    // Must follow fitAndroid(), which sets the HD type; overwriting it here sends the file search
    // to the low-resolution folder.
    if (on)
        m_resolutionType = ResolutionTypeAndroid;
    else
        initCachePath();
    initResolutionPath();
    engine::Texture::forceConvert8888To4444 = on;
    m_is16Bit = on;
}

void CGraphicsContext::initCachePath()
{
    // Stays with the HD folder on Android even in 16-bit mode, when m_resolutionType names another
    // one.
    const int type = isAndroid() ? ResolutionTypeAndroidHD : m_resolutionType;
    getEngine()->getResourceManager()->setResourceFolderForDevice(folderNames[type]);
}

void CGraphicsContext::initResolutionPath()
{
    engine::Files::setResolutionOrder({folderNames[m_resolutionType]});
}

float CGraphicsContext::adjustedFontSize(float size) const
{
    // Cuts off and never rounds up: 12.3 at a reference scale of 2 and a design scale of 1 is 24.6
    // and becomes 24.
    return std::trunc(adjustedScale(size));
}

float CGraphicsContext::getAdjustedXFactor() const
{
    return getScreenSize().width / (view()->getDesignResolution().width * view()->getScaleX());
}

float CGraphicsContext::getAdditionXFactor() const
{
    const float scale = view()->getScaleX();
    // The pixels left over, turned into design units and halved for one side. A 1400 pixel window
    // showing 960 units at 1.25 has 200 pixels left, which makes 160 units and a margin of 80. The
    // result is negative when the design is wider than the window.
    return (getScreenSize().width - view()->getDesignResolution().width * scale) / scale * 0.5f;
}

void CGraphicsContext::nodePositionAdj(engine::Node* node) const
{
    if (node)
        node->setPositionX(node->getPositionX() + getAdditionXFactor());
}

void CGraphicsContext::nodePositionAdj1(engine::Node* node) const
{
    if (node)
        node->setPositionX(node->getPositionX() + 2 * getAdditionXFactor());
}
}
