#pragma once

#include "Game/Common/BackKey/CPanel.h"
#include "Library/Util/Lasting.h"

#include <map>
#include <optional>
#include <string>

namespace engine
{
class Label;
class MenuItem;
}

/// Floating tips, dialog tips and tips told by a character.
class TipUiUtils : public Zentik::CPanel
{
public:
    /// A banner that slides in from above, or from below with a style other than 0, and goes after some seconds.
    /// Null while the same text shows. The caller adds it.
    static TipUiUtils* getTip(const char* text, int style = 0, float seconds = 4);
    /// A message told by a character. What the button does follows its text: add neighbours, add a close friend, or
    /// close.
    static TipUiUtils* getNPCTip(const char* text, const char* buttonText, bool showClose = false,
                                 bool removeOnDelete = false);
    /// A dialog tip for scripts.
    static TipUiUtils* create(const char* text, int okHandler, int cancelHandler, bool guideLook, int buttonMode,
                              const char* okText);

    /// Forgets the text; its tip stays on screen.
    static void removeTip(const char* text);
    static void removeAllTips();

    // What the buttons of a character's tip do.

    static void gotoNeighbor(engine::Object* sender);
    static void addCloseFirend(engine::Object* sender);
    static void deleteTip(engine::Object* sender);

    TipUiUtils();
    TipUiUtils(const char* text, int style, float seconds);
    /// A message with buttons: one, or in the guide's look also a close button (mode 1) or a "later" button (other
    /// modes than 2). The handlers get no sender.
    TipUiUtils(const char* text, engine::MenuHandler okHandler, engine::MenuHandler cancelHandler, bool guideLook,
               int buttonMode, const char* okText);
    ~TipUiUtils() override;

    void setHandlers(int okHandler, int cancelHandler);
    /// Whether a tap sends a banner away. Else the tap is for what lies below.
    void setTouchRemove(bool remove);
    /// Says, when cancelled, where the player finds the feature later.
    void setEnableShowLaterTips(bool show) { m_showsLaterTips = show; }
    void setTipLabelStr(const char* text);
    void changeNpcNode(engine::Node* node);
    /// The tip counts as leaving.
    void backNow() { m_isLeaving = true; }
    /// Where a banner stands or will stand, in the window. Empty while it has no place, and for dialogs.
    const engine::Rect& getBannerPlace() const { return m_bannerPlace; }

    void onEnter() override;
    bool respondToBackBtn() override;

protected:
    void showAction(float seconds);
    void onTouchToRemove(engine::Object* sender);
    void removeAction();
    void removeSelf();
    void pressOkBtn(engine::Object* sender);
    void pressCancelBtn(engine::Object* sender);

private:
    /// The tips that show now, by their text.
    static inline constinit Zentik::Lasting<std::map<std::string, TipUiUtils*>> m_sTipMap;

    void forgetText();
    void findPlace();
    /// A panel that has opened since may have its title there.
    void makeWay(float);
    void slideIn();
    void leaveInTime();
    void slideOut(float seconds);
    void slideAway();
    void buildPlainLook(const char* okText);
    void buildGuideLook(int buttonMode);
    void buildNPCLook(const std::string& text, const std::string& buttonText, bool showClose);
    void runMainAction(engine::Object* sender);
    void runDeletion(engine::Object* sender);
    void leave();

    std::string m_text;
    engine::Weak<engine::Label> m_label;
    engine::Weak<engine::Node> m_paper;    ///< of a banner
    engine::Weak<engine::MenuItem> m_face; ///< of a banner, where a tap sends it away
    std::optional<float> m_secondsToShow;  ///< of a banner that hasn't come yet
    engine::Rect m_bannerPlace;
    std::optional<const CActionToSysBar*> m_topPanel; ///< when the banner last looked for a place; only to be compared
    engine::Point m_hiddenPlace;
    engine::Point m_shownPlace;
    engine::MenuHandler m_okCallback;
    engine::MenuHandler m_cancelCallback;
    engine::ScriptHandler m_okHandler;
    engine::ScriptHandler m_cancelHandler;
    void (*m_mainAction)(engine::Object*) = nullptr; ///< of the character's button
    bool m_isDialog = false;
    bool m_isGuideLook = false;
    bool m_removesItself = false; ///< else it is the farm's current panel
    bool m_isLeaving = false;
    bool m_showsLaterTips = true;
};
