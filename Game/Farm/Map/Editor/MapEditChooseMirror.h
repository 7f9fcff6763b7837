/*
 * Gives one object the roles of layout resolver, animation delegate and alert delegate, so the
 * loaded layout, the touch handlers and the alert all call back into the same panel. Touches and
 * pictures are numbered by cell from 0, while the remembered choices are layout numbers from 1, so
 * a number has to be shifted by one when it passes between the two groups. Edit, use and copy
 * requests are scheduled first, and the two parse methods take an answer together with the layout
 * it concerns.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

namespace engine
{
class Event;
class Label;
class MenuItem;
class MenuItemSprite;
class Node;
class Object;
class Touch;
}
namespace Zentik
{
class IDataObject;
}
class QMAlertWindow;

/// Panel to edit, copy or use one of three saved layouts.
class MapEditChooseMirror : public Zentik::CPanel,
                            public engine::SelectorResolver,
                            public engine::MemberAssigner,
                            public engine::AnimationDelegate,
                            public QMAlertWindowDelegate
{
public:
    static MapEditChooseMirror* create();

    MapEditChooseMirror();
    ~MapEditChooseMirror() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

    void initMenus();
    void initStatus();
    void initTitle();
    void initPictures();
    void initInfoLabel();
    void setMenuItemEnabled(engine::MenuItem* item, bool enabled);
    void updateInfoLabel(const std::string& text);

    // Cells, from 0. Layouts are counted from 1.

    void setUsed(int cell);
    void setCellSelected(int cell);
    void cellsTouchBegin(engine::Touch* touch);
    void cellsTouchEnd(engine::Touch* touch);

    void menuCallback(engine::Object* sender);
    void editMenuCallback();
    void activeMenuCallback();
    /// In the next frame, when the farm's actions are on their way.
    void scheduleSendRequestEdit();
    void scheduleSendRequestUse();
    void scheduleSendRequestCopy();

    void showHelpArrow(bool shown);
    void enterCopyMode();
    void exitCopyMode();
    // Both arguments are layout numbers, so copying the first cell to the third is written (1, 3),
    // not (0, 2).
    void copyAndReloadCellImage(int fromLayout, int toLayout);
    void copySuccessCallBack();

    /// Opens the editor on the layout.
    void parseOtherMirrorRetDatas(Zentik::IDataObject* data, int mirrorId);
    /// Changes to the layout if nothing collides there, else opens the editor on it.
    void parseCheckIfHasTempData(Zentik::IDataObject* data, int mirrorId);

private:
    engine::MenuItemSprite* getButton(int tag) const;
    engine::Node* getCellNode(int cell, int tag) const;
    int getTouchedCell(engine::Touch* touch) const;
    void setCaption(int button, const char* key);
    void showPicture(int cell);
    void sendNext(const engine::Callback<>& request);

    engine::Ref<engine::Node> m_layout;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::Label> m_hint;
    // The start value -1 is outside the layout numbers 1 to 3, so it cannot be mistaken for a
    // choice.
    int m_selectedLayout = -1; ///< from 1
    int m_copyTarget = -1;     ///< likewise
    // Counts from 0, unlike the two numbers above: cell 2 is layout 3. At -1 it must not be used
    // as an index.
    int m_touchedCell = -1;
    bool m_isCopying = false;
    // Indexed by cell, so 0 to 2 are valid and a layout number must be lowered by one first.
    bool m_hasPicture[3] = {};
};
