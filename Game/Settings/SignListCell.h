#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scroll/TableView.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace engine
{
class Menu;
class Sprite;
}

class CSettingChangeNameLayer;

/// The shade over a sign that needs a higher VIP level. A tap tells so.
class CellShadowLayer : public engine::ColorLayer
{
public:
    static CellShadowLayer* create(const engine::Color4B& color, float width, float height);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    bool m_isPressed = false;
    bool m_hasMoved = true;
    engine::Point m_start; ///< of the touch, in the world
};

/// One farm sign in the list to choose from.
class SignListCell : public engine::TableViewCell, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    /// Null without a template.
    static SignListCell* create(CSettingChangeNameLayer* owner, int signId, bool selected, int unlockLevel,
                                int vipLevel);
    SignListCell();
    ~SignListCell() override;
    using engine::TableViewCell::init;
    bool init(CSettingChangeNameLayer* owner, int signId, bool selected, int unlockLevel, int vipLevel);

    void setSelect(bool selected);
    /// The node that all cells are copies of.
    static void setTemplateCell(engine::Node* cell);
    static engine::Size getTemplateCellSize();

    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

protected:
    bool copyTemplate();
    void onMenuSelect(engine::Object* sender);
    void onFarmSignChanged(int signId);

private:
    void addChooseButton(const engine::Node& model);
    engine::Sprite* addCopy(int tag);

    engine::Weak<engine::Node> m_content; ///< made from the template
    engine::Weak<engine::Node> m_picture; ///< the area of the sign
    engine::Weak<engine::Menu> m_menu;
    engine::Weak<engine::Sprite> m_lock;
    engine::Weak<engine::Sprite> m_mark;
    int m_signId = 0;
};
