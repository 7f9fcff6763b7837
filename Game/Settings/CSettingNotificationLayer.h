#pragma once

#include "Engine/Scroll/ScrollView.h"
#include "Game/Session/Application/IForcePostCallback.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

/// The list of switches for features and notifications.
class CSettingNotificationLayer : public CBaseLayer,
                                  public engine::ScrollViewDelegate,
                                  public IForcePostCallback,
                                  public QMAlertWindowDelegate
{
public:
    /// Fills the node. Without one it is a window of its own.
    static CSettingNotificationLayer* create(engine::Node* container);
    ~CSettingNotificationLayer() override;
    using CBaseLayer::init;
    bool init(engine::Node* container);

    void onEnter() override;
    void close() override;
    void onForcePostFinished(int code, bool isSaved) override;
    void clickedButtonAtIndex(int, QMAlertWindow*) override {}

protected:
    void initList();
    /// Whether the player sees the switch, by its text key.
    bool isSwitchOpen(const std::string& textKey);
    void addSwitchToCell(engine::Layer* cell, const std::string& text, int tag, bool on);
    void addGroupHeader(engine::Layer* cell, const std::string& text, bool withLine);

    void onMenuPressed(engine::Object* sender);
    /// The farm loads anew, once the server knows.
    void changeHalloweenTheme();
    void reloadFarm(float = 0);

private:
    bool initWindow();

    engine::Weak<engine::Node> m_list; ///< the node that the list fills
    bool m_willReload = false;
};
