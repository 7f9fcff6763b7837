#pragma once

#include "Engine/Scene/Layer.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/UI/Text/CFontManager.h"

#include <string>

namespace engine
{
class Dictionary;
class Label;
class NineSliceSprite;
class Sprite;
}

/// A bubble with an item's name and a hint where it comes from. Only one of any kind at a time.
///
/// The caller creates it, places it on the touched point, lets it fit the window with adjustTapTipsPosition() and adds
/// it.
class CMaterialTapTipsLayer : public engine::Layer
{
public:
    static constexpr int todoMenuTag = 20170221; ///< of the menu with the to-do button, whose tag is 1
    static constexpr float usualCloseTime = 3;   ///< seconds

    /// With an item id the texts come from the catalogue. Null without a hint. Removes the bubble before it.
    static CMaterialTapTipsLayer* create(int itemId, const char* tips = nullptr, const char* name = nullptr,
                                         float closeTime = usualCloseTime);
    CMaterialTapTipsLayer(int itemId, const char* tips, const char* name);
    ~CMaterialTapTipsLayer() override;
    bool init() override;

    void adjustTapTipsPosition(engine::Touch* touch);
    void adjustTapTipsPosition(const engine::Point& point);
    void removeTapTipsLayer(float = 0);

    void setCloseTime(float seconds);
    /// Adds a button that puts the item on the player's to-do list. The scripts understand the data.
    void setTodoData(engine::Dictionary* data);
    void setMessageFont(const CFontManager::fontConfig& font);
    bool addMaskLayer();
    /// A script function that gets the bubble when it goes.
    void setExitHandler(int handler) { m_exitHandler.reset(handler); }

    engine::Sprite* getMiddle() const { return m_middle.get(); }
    engine::Label* getNameLabel() const { return m_nameLabel.get(); }
    engine::Label* getTipsLabel() const { return m_tipsLabel.get(); }

    virtual engine::Size calculateTipsSize();

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    virtual bool addTipsMessage();
    virtual void adjustTipsBackgroundPosition();
    /// Everything but the arrow.
    virtual void moveTipsBackgroundAndLabelBy(float dx);
    /// Hangs the bubble below its point.
    virtual void flipY();

    /// Puts a further line below the name and the hint, which make room for it.
    void addThirdLine(const std::string& text, const engine::Color3B& color);
    /// As wide as the name and the hint need it, with the margins.
    engine::Size getTwoLineSize();
    static float getLineWidth(const std::string& text);

    bool getMaterialNameAndTips();
    bool addTipsBackground();
    /// Whether the touch is inside the bubble, whatever the name says.
    bool isTouchInEmptyArea(engine::Touch* touch);
    void appearWithAnimation();
    void doRemoveInstance();
    void updateTodoBtn();
    void onTodoPressed(engine::Object* sender);

    /// The bubble that shows now, of whatever kind.
    static inline constinit CMaterialTapTipsLayer* m_pInstance = nullptr;

    int m_itemId = 0;
    std::string m_name;
    std::string m_tips;
    engine::Ref<engine::Sprite> m_arrow;
    engine::Ref<engine::Sprite> m_left;
    engine::Ref<engine::Sprite> m_middle;
    engine::Ref<engine::Sprite> m_right;
    engine::Ref<engine::NineSliceSprite> m_body;
    engine::Ref<engine::Label> m_nameLabel;
    engine::Ref<engine::Label> m_tipsLabel;
    engine::Ref<engine::Label> m_thirdLabel;
    bool m_isFlipped = false;

    /// Initialises a new bubble, which takes the place of the one that shows.
    static CMaterialTapTipsLayer* replaceCurrent(CMaterialTapTipsLayer* fresh, float closeTime = usualCloseTime);

private:
    float m_closeTime = usualCloseTime; ///< seconds
    float m_shift = 0;                  ///< of the body from its place over the arrow
    engine::Ref<engine::Dictionary> m_todoData;
    bool m_isTodo = false; ///< the item is on the player's list
    engine::ScriptHandler m_exitHandler;
};
