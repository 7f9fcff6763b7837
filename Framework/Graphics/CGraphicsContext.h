#pragma once

#include "Engine/Base/Geometry.h"
#include "Framework/Context/CBaseContext.h"

namespace engine
{
class Node;
}

namespace Zentik
{
/// Each has its own resource folder. Scripts know the numbers.
enum ResolutionType : int
{
    ResolutionTypeiPhone = 0,
    ResolutionTypeiPhoneHD = 1,
    ResolutionTypeiPhone5HD = 2,
    ResolutionTypeiPad = 3,
    ResolutionTypeiPadHD = 4,
    ResolutionTypeAndroidHD = 5,
    ResolutionTypeAndroid = 6,
    ResolutionTypeAndroidLD = 7
};

/// Screen facts, and the way from design lengths to the screen.
///
/// Screens are designed on 480 x 320 points. They are drawn in reference units, of which the screen has as many as
/// getResolutionSize() tells: 960 x 640 and more along its longer side.
class CGraphicsContext : public CBaseContext
{
public:
    /// Reads the screen, and fits the engine's view to it.
    void init();
    /// Half the memory for textures loaded from now on, and their own resource folder.
    void set16BitMode(bool on);
    bool is16BitMode() const { return m_is16Bit; }

    // From the design to reference units: places, lengths and font sizes.

    float adjustedX(float x) const { return getRefWidth() / designWidth * x; }
    float adjustedY(float y) const { return getRefHeight() / designHeight * y; }
    float adjustedScale(float length) const { return getRefScale() * length * m_designScale; }
    /// Without a fraction.
    float adjustedFontSize(float size) const;

    // From reference units to the window.

    float adjustedXDraw(float x) const { return getScreenSize().width / getRefWidth() * x; }
    float adjustedYDraw(float y) const { return getScreenSize().height / getRefHeight() * y; }
    float getAdjustedXFactor() const;
    /// How wide the margins beside the design are, in reference units.
    float getAdditionXFactor() const;
    /// Moves a node right by that, and by twice that.
    void nodePositionAdj(engine::Node* node) const;
    void nodePositionAdj1(engine::Node* node) const;

    virtual float getRefScale() const { return m_refScale; }
    /// The whole window, in pixels.
    virtual const engine::Size& getScreenSize() const { return m_screenSize; }
    virtual const engine::Size& getResolutionSize() const { return m_resolutionSize; }
    virtual int getResolutionType() const { return m_resolutionType; }
    float getRefWidth() const { return m_resolutionSize.width; }
    float getRefHeight() const { return m_resolutionSize.height; }
    float getDesignScale() const { return m_designScale; }
    bool isHDResolution() const { return true; }
    /// A phone that is at least twice as wide as high.
    bool isIphoneX() const { return m_isTall; }
    /// Room to leave at the top for round corners of the screen.
    int getScreenRoundedRectangleOffset() const { return m_roundedCornerOffset; }

    /// Tells the resource manager and the file search which folder fits this screen.
    void initCachePath();
    void initResolutionPath();

private:
    static constexpr float designWidth = 480;
    static constexpr float designHeight = 320;

    void fitAndroid(int policy);
    void fitPad();
    void fitPhone();

    engine::Size m_screenSize;
    engine::Size m_resolutionSize;
    float m_refScale = 0;
    float m_designScale = 1;
    int m_resolutionType = ResolutionTypeiPhone;
    int m_roundedCornerOffset = 0;
    bool m_isTall = false;
    bool m_is16Bit = false;
};
}
