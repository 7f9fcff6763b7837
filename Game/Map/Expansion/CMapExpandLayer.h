/*
 * Declares one panel class that takes in touches, scroll events, signals and alert answers, and
 * turns them into steps of a farm expansion. It holds no fields itself, so whatever state it has
 * lies in its bases. Expansion and task skipping are each split into a "pre" step and a step
 * without arguments that carries it out. The task rows are addressed by index.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/FarmScene/SceneType.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
// Forward declarations are enough for these types, as they appear only as pointers. The bases and
// SceneType come from full headers instead.
class Event;
class MenuItem;
class Node;
class Object;
class Sprite;
class Touch;
}
class QMAlertWindow;

/// Panel with the tasks that the next farm expansion asks for.
class CMapExpandLayer : public CBaseLayer,
                        public engine::ScrollViewDelegate,
                        public engine::has_slots,
                        public QMAlertWindowDelegate
{
public:
    // Static, so it is called without a panel. The result can be null.
    static CMapExpandLayer* create();

    CMapExpandLayer();
    ~CMapExpandLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void close() override;
    void internetImageReady(const char* path, const char* url, const char* kind) override;
    bool respondToBackBtn() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    // Introduced as virtual in this class, so a subclass can replace it; the methods above it
    // override a base.
    virtual void setExtendTile(int first, int second);

    void updateExpandButton();
    void onMenuPressed(engine::Object* sender);
    void onPreExpand();
    // Takes no argument, so what onPreExpand found out can reach it only through stored state.
    void onExpand();
    void internalExpandMap(int size);
    /// What the player still has to pay, after what was skipped.
    void getConsumeData(bool& takeCoins, bool& takeItem);

    // Rows, from 0

    void setupTask();
    // The index counts from 0, so the third row is index 2.
    void setupSubTask(int index, engine::Sprite* row);
    engine::MenuItem* createMenuItemForSubTask(const char* text, const char* image);
    void onSubTaskMenuPressed(engine::Object* sender);
    void onPreSkipSubTask(engine::Node* button);
    // Unlike onPreSkipSubTask it gets no button, so the row to skip can't be told from its
    // arguments.
    void onSkipSubTask();
    // The has_slots base lets methods such as this one be connected to signals. Its parameters
    // must match those of any signal it is connected to.
    void goldChanged(int coins);
    void onProductChanged(int itemId, SceneType scene);
    void addIcon(const char* path, int index);
    void addTipsIcon(engine::Node* icon, int index);
    int getSubTaskCollectItem(int index);
    void removeWarningSignAction();
    bool isTouchInItemIcon(engine::Touch* touch);
    void popTapTipsLayer(engine::Touch* touch);
};
