/*
 * Turns presses on the switch list into changed settings: the check box's tag picks a row, the row
 * takes the new state, and the user defaults are flushed. The Halloween switch goes further,
 * posting the game state to the server first and reloading the farm some seconds after the answer.
 * A flag spans that whole wait, so only one reload is under way at a time.
 */
#include "Game/Settings/CSettingNotificationLayer.h"

#include "Engine/Files/UserDefaults.h"
#include "Framework/Localization/Localized.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CCheckBox.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Settings/SettingSwitches.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <string_view>
#include <utility>

namespace
{
constexpr int halloweenCode = 20161011;
constexpr int secondsToSave = 10;
constexpr float secondsToReload = 3;

void showTip(const char* key, int z)
{
    if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized(key)))
        GameScene::sharedInstance()->addChild(tip, z);
}
}

void CSettingNotificationLayer::onMenuPressed(engine::Object* sender)
{
    auto* const box = dynamic_cast<CCheckBox*>(sender);
    if (!box)
        return close();
    // The tag is used as an index with no range check, so each box must carry its row's place in
    // the table.
    const SettingSwitch& row = getSettingSwitches()[static_cast<size_t>(box->getTag())];
    const bool on = box->isChecked();
    // A knob that was dragged back has changed nothing.
    if (on == row.isOn())
        return;
    row.turn(on);
    const std::string_view text = row.text;
    if (text == "setting_nofification_halloween")
        changeHalloweenTheme();
    else if (text == "auto_feed_switch" && !on)
        showTip("auto_feed_closetip", BIGGER_ZORDER);
    engine::UserDefaults::instance()->flush();
}

void CSettingNotificationLayer::changeHalloweenTheme()
{
    showTip("setting_nofification_halloween_tips", BIG_ZORDER);
    // One reload is enough, however often the switch is pressed before it.
    if (!std::exchange(m_willReload, true))
        QMGameStateController::instance()->forcePostAndWaitResponse(this, secondsToSave, halloweenCode);
}

void CSettingNotificationLayer::onForcePostFinished(int code, bool)
{
    // The code given to the post comes back here and marks the answer as the theme's own.
    if (code == halloweenCode)
        scheduleOnce({this, &CSettingNotificationLayer::reloadFarm}, secondsToReload);
}

void CSettingNotificationLayer::reloadFarm(float)
{
    // Lowered before the load, so that a later press can ask for another reload.
    m_willReload = false;
    getApp()->startLightLoad(false);
}
