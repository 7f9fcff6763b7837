#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/UI/Text/CFontManager.h"

#include <string>

namespace engine
{
class Label;
class NineSliceSprite;
class Sprite;
}

/// Speech bubble with an arrow that describes a shop item. There is one at a time.
class MyTapTip : public engine::Layer
{
public:
    /// Side of the bubble on which the arrow sits.
    enum ArrowDirection : int
    {
        ArrowAbove = 2,
        ArrowBelow = 3
    };

    /// Takes the earlier one away.
    static MyTapTip* create(const char* message, const char* title, engine::Object* creator);

    MyTapTip(const char* message, const char* title, engine::Object* creator);
    ~MyTapTip() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

    virtual engine::Size calculateBgSize();
    virtual bool addTipsMessage();
    bool addTipsBackground();

    engine::Size getBGSize() const;
    /// Who asked for the tip.
    engine::Object* getCreater() const { return m_creator.get(); }
    void addSprite(engine::Node* sprite, const engine::Point& position);
    // Room for what is added
    void addBgWidth(float width);
    void addBgHeight(float height);
    void setMessageFont(const CFontManager::fontConfig& font);
    void refreshArrowDirection(int direction);
    /// Fades out, then goes.
    void removeTapTipsLayer(float = 0);

private:
    /// From the top down.
    void placeTexts();

    static inline MyTapTip* s_current = nullptr;

    std::string m_message;
    std::string m_title;
    engine::Weak<engine::Object> m_creator;
    engine::Size m_messageSize; ///< in which the message is wrapped
    engine::Weak<engine::Sprite> m_arrow;
    engine::Weak<engine::NineSliceSprite> m_background;
    engine::Weak<engine::Label> m_messageLabel;
    engine::Weak<engine::Label> m_titleLabel;
};
