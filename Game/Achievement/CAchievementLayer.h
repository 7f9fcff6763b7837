/*
 * Declares the achievement panel as a QMLayer that is also the delegate of a table view. The data
 * source for the table is a member of the panel, so rows and panel share one lifetime. Outside
 * code uses create, the scene callbacks and the two label and mark updates, while building the
 * parts and handling the tabs stay protected.
 */
#pragma once

#include "Engine/Scroll/TableView.h"
#include "Game/Achievement/CAchievementTableDataSource.h"
#include "Game/UI/Panel/QMLayer.h"

#include <string>

/// The achievement panel with its state and category tabs.
class CAchievementLayer : public Zentik::QMLayer, public engine::TableViewDelegate
{
public:
    /// Null when the layout lacks something.
    static CAchievementLayer* create();
    CAchievementLayer();
    ~CAchievementLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    // Satisfies the delegate interface with an empty body: touching a row as a whole has no effect
    // through this callback.
    void tableCellTouched(engine::TableView*, engine::TableViewCell*) override {}

    void updateCompletedLabel();
    /// A red dot on each category with a reward.
    void initRewardingMark();
    void showRewardingMark(AchievementCategory category);

protected:
    // Handed to QMLayer exactly as spelled, so the string and the name of the layout asset have to
    // change together.
    static constexpr const char* layoutFile = "AchivementModify.ccbi";

    bool initPanel() override;
    bool initMenu() override;
    bool initProgressLabel();
    void onMenuPressed(engine::Object* sender);
    void selectedCategoryBtn(engine::Node* item, bool selected);
    void showNoAchievementLabel(const std::string& text, bool show);
    void checkAchievementState();

private:
    // Held by value, so it is built after both base classes and destroyed before them. Whatever
    // keeps a pointer to it, such as a table view, must not use that pointer once the panel's
    // destructor has finished with its members.
    CAchievementTableDataSource m_dataSource;
};
