#pragma once

#include "Engine/Menu/Menu.h"
#include "Game/UI/Alert/QMCheckWindow.h"

#include <cstdint>
#include <vector>

namespace engine
{
class CallFunction;
class MenuItem;
class Sprite;
}
class AreaBase;
class GameMap;
class MenuItemLabelImage;

/// A menu that ignores the end of touches it doesn't track.
class UselessMenu : public engine::Menu
{
public:
    /// Items up to a null.
    static UselessMenu* menuWithItems(engine::MenuItem* item, ...);

    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
};

/// The ring of buttons above an object that is moved or placed. A new plot has a ring of one button.
class MoveSelectionPopup : public engine::Layer, public QMCheckWindowDelegate
{
public:
    static MoveSelectionPopup* create(AreaBase* object, bool isNew, bool isPlacing);
    /// The one that the player has now, whatever it belongs to, or null.
    static MoveSelectionPopup* onScreen();
    /// The map editor has rings without an object.
    MoveSelectionPopup(AreaBase* object, bool isNew, bool isPlacing, bool showSellButton);
    ~MoveSelectionPopup() override;
    /// The flags matter only without an object.
    void createView(bool isRoadOrPond, bool isDecoration, bool isSoil);

    // A function that is set runs instead of what the button does by itself.

    void setTickFuncCallback(engine::CallFunction* callback);
    void setCrossFuncCallback(engine::CallFunction* callback);
    void setSellButtonFuncCallback(engine::CallFunction* callback);
    void setCrossProudctCallback(engine::CallFunction* callback);
    void setMoveToWarehouseCallback(engine::CallFunction* callback);
    void setRotateFuncCallback(engine::CallFunction* callback);
    void setRoadPondDecoStoreCallback(engine::CallFunction* callback);
    void setSoilSellCallback(engine::CallFunction* callback);

    void tickPressed(engine::Object* sender = nullptr);
    void rotatePressed(engine::Object* sender = nullptr);
    void crossPressed(engine::Object* sender = nullptr);
    void crossProductButton(engine::Object* sender = nullptr);
    void combinePressed(engine::Object* sender = nullptr);
    void levelUpPressed(engine::Object* sender = nullptr);
    void displayBtnPressed(engine::Object* sender = nullptr);
    void roadPondStore(engine::Object* sender = nullptr);
    void sellSoid(engine::Object* sender = nullptr);
    void sellButtonPressed(engine::Object* sender = nullptr);
    void moveToWarehousePressed(engine::Object* sender = nullptr);
    void tipPressed(engine::Object* sender = nullptr);
    void tickPressedAndClose();
    /// The player has answered what the tick asked.
    void continueTickPress(bool confirmed);
    void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) override;

    void disableTick();
    void enableTick();
    /// With the level-up and the display button.
    void disableCombine();
    void enableCombine();
    void setRotateVisible(bool visible);
    void setTickVisible(bool visible);
    void setCrossVisible(bool visible);
    void setButtonVisible(bool visible, int tag);
    void setRotateEnabled(bool enabled);
    void setCrossEnabled(bool enabled);
    void setWarehouseBtnEnabled(bool enabled);
    void setButtonEnabled(bool enabled, int tag);
    /// Shows that button in place of the tick.
    void switchToCrossProductButton(bool on);

    engine::MenuItem* getTickBtn() const { return m_tickBtn; }
    engine::MenuItem* getLevelupBtn() const { return m_levelupBtn; }
    engine::Sprite* getBgSprite() const { return m_bgSprite; }
    bool isNew() const { return m_isNew; }

    /// True, with a message, when a part of the base takes part in a running batch.
    bool checkForCombinedObject(AreaBase* base);
    /// 1 when the warehouse has room, -1 when it hasn't, 0 without a finished warehouse.
    int isCanStore();
    /// In a row. Answers how wide it is.
    float alignButtons(engine::Menu* menu);
    void showArrowAndLightWave(engine::Node* node, const engine::Point& point);

protected:
    void createSoilView();
    void createCommonView();

private:
    MenuItemLabelImage* makeButton(int tag, const char* frame, const char* disabledFrame,
                                   const engine::MenuHandler& handler);
    /// The buttons that this object has beside those of all, in their order.
    std::vector<engine::MenuItem*> makeExtraButtons();
    engine::MenuItem* makeStoreButton();
    void showName();
    MenuItemLabelImage* getButton(int tag) const;
    GameMap* getMap() const;
    /// While the guide talks, only the tick works.
    bool isHeldByGuide() const;
    bool runCallback(const engine::Ref<engine::CallFunction>& callback);
    void closeRing();
    bool askAboutPlots();
    void putDown();
    /// Takes the object back to its place, and answers it.
    engine::Ref<AreaBase> putBack();
    void leaveMoving();

    engine::Ref<engine::CallFunction> m_tickCallback;
    engine::Ref<engine::CallFunction> m_crossCallback;
    engine::Ref<engine::CallFunction> m_sellCallback;
    engine::Ref<engine::CallFunction> m_crossProductCallback;
    engine::Ref<engine::CallFunction> m_moveToWarehouseCallback;
    engine::Ref<engine::CallFunction> m_rotateCallback;
    engine::Ref<engine::CallFunction> m_storeCallback;
    engine::Ref<engine::CallFunction> m_soilSellCallback;
    engine::Weak<AreaBase> m_area;
    int64_t m_placedAt = 0; ///< steady milliseconds: the next one hovers since then
    bool m_isRoadOrPond = false;
    bool m_isDecoration = false;
    bool m_isSoil = false;
    bool m_isNew;
    bool m_isPlacing; ///< bought or taken out of storage
    bool m_showSellButton;
    engine::Weak<engine::Sprite> m_bgSprite;
    engine::Weak<engine::MenuItem> m_tickBtn;
    engine::Weak<engine::MenuItem> m_levelupBtn;
};
