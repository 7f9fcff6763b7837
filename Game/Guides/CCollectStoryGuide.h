#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <functional>
#include <string>

namespace engine
{
class MenuItem;
class MenuItemSprite;
class Sprite;
}

/// Is told when the player skips the collecting.
class CCollectStoryGuideBtnDelegate
{
public:
    virtual ~CCollectStoryGuideBtnDelegate() = default;

    virtual void onCollectStoryGuideButton() = 0;
};

/// Explains where a wanted product comes from. Points at what the player has tapped.
class CCollectStoryGuide : public CBaseLayer, public engine::AnimationDelegate
{
public:
    /// Null when the layout is missing.
    static CCollectStoryGuide* create();
    ~CCollectStoryGuide() override;
    bool init() override;

    /// In the window. The panel stays inside it.
    void setGuideNodePosition(const engine::Point& point);
    /// Empties the panel.
    void removeTask();
    // A waiting sign stands in for a null path
    void addProducerIcon(const char* path, int itemId);
    void addProductIcon(const char* path, int itemId);
    void addSubTaskIcon(const char* path, int itemId);
    /// After the icons, whose names it uses.
    void addHint();

    /// The button that skips the collecting, with its price.
    void showButton(engine::Node* icon, const char* text);
    void showButtonWithDelegate(engine::Node* icon, const char* text, CCollectStoryGuideBtnDelegate* delegate);
    void showButtonWithHandler(engine::Node* icon, const char* text, int handler);
    engine::MenuItem* getButton() const;
    /// The button that leads the player there.
    void showShowMe();
    void showShowMeWithCallback(const std::function<void()>& callback);
    void showShowMeWithHandle(int handler);

    bool touchedThisPanel(engine::Touch* touch);
    void showName(const char* text, engine::Sprite* sprite);
    bool touchInSprite(engine::Touch* touch, engine::Sprite* sprite);
    void spriteAction(engine::Sprite* sprite);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void addLabelToNode(const char* text, int tag);
    void onMenuPressed(engine::Object* sender);

private:
    /// The arrow's tip becomes the panel's own place.
    void anchorAt(const engine::Node* arrow);
    void showGroup(engine::Node* group);
    /// Fills in the item's name, too, if there is such an item.
    void addIcon(int slot, const char* path, int itemId, std::string& name);
    void setCaption(engine::MenuItemSprite* button, const char* text);

    engine::Weak<engine::Node> m_content;
    engine::Weak<engine::Node> m_buttonGroup;
    engine::Weak<engine::Node> m_hintGroup;
    engine::Weak<engine::Node> m_touchRegion; ///< of the group on show
    engine::Weak<engine::Node> m_arrow;
    engine::Weak<engine::MenuItemSprite> m_skipButton;
    engine::Weak<engine::MenuItemSprite> m_showMeButton;
    engine::Ref<engine::AnimationManager> m_animations;
    std::string m_producerName;
    std::string m_productName;
    std::string m_subTaskName;
    float m_arrowX = 0; ///< as the layout has it
    CCollectStoryGuideBtnDelegate* m_skipDelegate = nullptr;
    engine::ScriptHandler m_skipHandler;
    engine::ScriptHandler m_showMeHandler;
    std::function<void()> m_showMe;
};
