#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/UI/Text/CFontManager.h"

#include <string>

namespace engine
{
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
    void addSprite(engine::Sprite* sprite, const engine::Point& position);
    // Room for what is added
    void addBgWidth(float width);
    void addBgHeight(float height);
    void setMessageFont(const CFontManager::fontConfig& font);
    void refreshArrowDirection(int direction);
    /// Fades out, then goes.
    void removeTapTipsLayer(float = 0);

private:
    std::string m_message;
    std::string m_title;
    engine::Weak<engine::Object> m_creator;
};
