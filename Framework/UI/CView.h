#pragma once

#include "Engine/Scene/Layer.h"
#include "Engine/Script/ScriptHandler.h"

class MaskLayer;

namespace Zentik
{
/// The base of every dialog: brings its panel in, dims what lies behind it, and takes itself away again.
class CView : public engine::Layer
{
public:
    CView();
    ~CView() override;

    /// The node with the dialog's content, which the animations move. A child of the view; set before willShow().
    void setPanel(engine::Node* panel);
    engine::Node* getPanel() const { return m_panel.get(); }

    /// Dims what lies behind with the default mask, unless there is a mask already.
    void addMask();
    void setMask(MaskLayer* mask);
    MaskLayer* getMask() const { return m_mask.get(); }

    /// Centres the panel and brings it in.
    virtual void willShow();
    /// Takes the panel out, then closes. The number has no effect.
    virtual void willClose(float = 0);
    /// Leaves the parent, or calls the script function that replaces that.
    virtual void close();
    /// Closes a view that is shown and not closing yet. For close buttons.
    virtual void onMenuItemClose(engine::Object* sender);

    /// The panel has arrived. Only animation kind 0 calls it by itself.
    virtual void afterShow();
    bool hasShowed() const { return m_isShown; }
    void setWillClosed() { m_isClosing = true; }
    bool willBeClosed() const { return m_isClosing; }

    /// The panel flies in from a point of the world, and back to it.
    virtual void setAppearPos(const engine::Point& world);
    virtual void setAppearFromPos(bool on);
    virtual void appearFromPos();
    virtual void disappearFromPos();

    /// A script function that is called in place of close().
    void registerCloseFun(int handler) { m_closeHandler.reset(handler); }
    void unregisterCloseFun() { m_closeHandler.reset(); }

    // As the texture manager has them.
    virtual void loadTextureSheet(const char* sheet, const char* directory = nullptr);
    virtual void unloadTextureSheet(const char* sheet, const char* directory = nullptr);
    virtual void unloadTexture(const char* name, const char* directory = nullptr);

    /// A downloaded picture is ready.
    virtual void internetImageReady(const char*, const char*, const char*) {}

protected:
    /// 0 grows and shrinks the panel; 1 drops it in from above; 2 fades it in and closes at once; 3 does the same and
    /// closes in the next frame; any other only centres it, and the subclass closes by itself.
    void setAnimationKind(int kind) { m_animationKind = kind; }

private:
    void delayClose(float);

    engine::Weak<engine::Node> m_panel;
    engine::Weak<MaskLayer> m_mask;
    engine::ScriptHandler m_closeHandler;
    engine::Point m_appearPoint; ///< in the world
    int m_animationKind = 0;
    bool m_appearsFromPoint = false;
    bool m_isShown = false;
    bool m_isClosing = false;
};
}
