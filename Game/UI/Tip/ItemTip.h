#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Engine/Script/ScriptHandler.h"

#include <string>
#include <vector>

namespace engine
{
class Label;
class NineSliceSprite;
class Sprite;
}

/// Where a line stands on a tip card.
enum TipAlignment
{
    kTipAlignmentLeft = 1,
    kTipAlignmentCenter = 2,
    kTipAlignmentRight = 3
};

/// Which point of a tip card is placed.
enum TipShowPoint
{
    kTSP_TopLeft = 1,
    kTSP_TopCenter = 2,
    kTSP_TopRight = 3,
    kTSP_BottomLeft = 4,
    kTSP_BottomCenter = 5, ///< the only one with an arrow
    kTSP_BottomRight = 6
};

struct TipItemFont
{
    std::string file;
    int size = 0; ///< points
};

/// One line of a tip card, with further labels on its row.
struct TipItem
{
    int alignment = 0; ///< a TipAlignment; any other leaves the label where it is
    TipItemFont font;
    std::string key; ///< the caller's own
    std::string text;
    engine::Color4B color;
    engine::Ref<engine::Label> label; ///< null without a text
    float spacing = 0;                ///< under the label
    int id = 0;
    std::vector<TipItem> subTips;
};

/// A tip card that scripts fill line by line. It stays inside the window, takes every touch, and goes at one beside it.
class ItemTip : public engine::Node, public engine::TouchDelegate
{
public:
    /// Null without the frame. A width of 0 is the standard one.
    static ItemTip* create(const char* frameName, const engine::Rect& capInsets, float maximumWidth, bool autoClose);
    ItemTip();
    ~ItemTip() override;
    virtual bool initWithSpriteFrameName(const char* frameName);
    virtual bool initWithSpriteFrameName(const char* frameName, const engine::Rect& capInsets);

    /// Answers the line's id.
    int addTip(int alignment, const char* fontFile, int fontSize, const char* key, const char* text,
               const engine::Color4B& color, float spacing);
    void addSubTip(int lineId, int alignment, const char* fontFile, int fontSize, const char* key, const char* text,
                   const engine::Color4B& color, float spacing);
    /// To be called once the lines are there. With `reset` lines that were wrapped before are wrapped anew.
    virtual void recalcLayout(bool reset);
    void clear();

    void setMaximumWidth(float width) { m_maximumWidth = width; }
    /// Between the card's edge and its labels.
    void setMargin(const engine::Size& margin) { m_margin = margin; }
    void setShowPoint(int point);
    void setBackgroundOpacity(uint8_t opacity);
    /// Goes by itself after a while.
    void setAutoClose(bool autoClose);
    /// A script function for when it does.
    void setCloseHandler(int handler) { m_closeHandler.reset(handler); }

    using engine::Node::setPosition;
    void setPosition(const engine::Point& position) override;
    void setContentSize(const engine::Size& size) override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

protected:
    void updateArrow();
    void onAutoRemoveTip(float);
    void onDestroy();
    void removeSelf();

private:
    void addLabel(TipItem& item, bool isRightAligned);
    /// Its place in a row whose labels so far end at `x`.
    void place(const TipItem& item, float x, float y, bool isFirst);

    /// Numbers the lines of all cards.
    static inline constinit int ms_handlerCounter = 0;

    engine::Ref<engine::NineSliceSprite> m_background;
    engine::Ref<engine::Sprite> m_arrow;
    float m_maximumWidth = 300; ///< a row of several labels may widen the card
    std::vector<TipItem> m_tips;
    engine::Size m_margin{11, 7};
    bool m_autoClose = false;
    engine::ScriptHandler m_closeHandler;
    int m_showPoint = 0; ///< a TipShowPoint, or any other number
};
