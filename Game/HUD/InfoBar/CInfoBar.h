#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"

namespace engine
{
class Label;
class Sprite;
}

/// Counter of one player property that counts smoothly to its new amount. Its left end stands on the position.
class CInfoBar : public engine::Node, public engine::has_slots, public engine::TouchDelegate
{
public:
    /// Null for a type without a counter. The handler gets the counter at a tap on it or its plus button.
    static CInfoBar* create(USER_PROPERTY_TYPE type, engine::MenuHandler handler, float scale);
    static CInfoBar* create(USER_PROPERTY_TYPE type, float scale);

    explicit CInfoBar(USER_PROPERTY_TYPE type);
    ~CInfoBar() override;

    using engine::Node::init;
    virtual bool init(engine::MenuHandler handler, float scale);
    void onEnter() override;
    void onExit() override;
    /// One step towards the new amount, at each drawing.
    void refresh() override;
    /// The panel's, without its scale.
    const engine::Size& getContentSize() const override;
    /// With the scale, in the counter's own space.
    engine::Rect getBoundingRect() const;

    /// The property has this amount now.
    virtual void infoChanged(int amount);
    /// While it waits for a reward that flies to it, it keeps the old number. Nothing for another counter's type.
    void waittingAnimation(bool waiting, int type);
    /// For counters of a group: such a counter counts to its new amount only after it was told that it shows.
    void setNeedNotifyUpdate(bool need) { m_needNotifyUpdate = need; }
    virtual bool getNotified() { return m_isNotified; }
    virtual void setNotified(bool notified) { m_isNotified = notified; }

    void setTouchEnabled(bool enabled);
    /// Whether it takes touches and may show its plus button. One that hideAddBtn() has hidden stays hidden.
    void setUsable(bool usable);
    /// What a tap does.
    void activate();
    virtual bool isPanelClicked(engine::Touch* touch);
    void selected();
    void unselected();
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    void showAddBtn();
    void hideAddBtn();
    void shakeIcon();
    /// Points an arrow at the counter, where it has a guide.
    virtual void guide() {}
    virtual void setPanelColor(const engine::Color3B& color);
    virtual void setPanelOpacity(uint8_t opacity);

    USER_PROPERTY_TYPE getType() const { return type; }
    /// These may be null.
    engine::Label* getLabel() const { return label.get(); }
    engine::Sprite* getIcon() const { return icon.get(); }

protected:
    // init() builds the parts in this order.
    virtual void addPanel(float scale);
    virtual void addIcon() = 0;
    virtual void addPlusBtn();
    virtual void addLabel();
    /// Reads the amount, without counting to it.
    virtual void initVal() {}

    virtual int getCurrentShowVal() { return showVal; }
    virtual void updateNum();
    /// Most counters need no more than this in addIcon().
    void showIcon(const char* frame, float scale = 1);
    /// On the label, smaller when it is too wide.
    void showText(const std::string& text);
    /// A further number on the panel, in the look of the label. The size is in design points.
    engine::Label* addNumber(const std::string& text, float fontSize);
    /// The level, in the middle of the icon. Null without an icon.
    engine::Label* addLevel(int level);
    /// The coloured bar inside the panel, empty. Its x scale tells how full it is.
    engine::Sprite* addFill(const char* frame);

    USER_PROPERTY_TYPE type;
    engine::Weak<engine::Sprite> panel;
    engine::Weak<engine::Sprite> icon;
    engine::Weak<engine::Sprite> addBtn;
    engine::Weak<engine::Label> label;
    float maxLabelWidth; ///< the font shrinks beyond it
    int showVal = 0;
    int targetVal = 0;

private:
    void tint(const engine::Color3B& color);

    engine::MenuHandler m_handler;
    bool m_isTouchEnabled = false;
    bool m_isSelected = false; ///< under a finger
    int m_step = 0;            ///< for each frame
    bool m_isNotified = false;
    bool m_needNotifyUpdate = false;
    int m_notifyCountdown = 10; ///< frames until a notified counter begins
    bool m_isWaiting = false;   ///< for a reward that flies here
};
