#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Objects/Building/ProgressInterface.h"

#include <string>

namespace engine
{
class Label;
class MenuItemImage;
class Sprite;
}

/// A building that owns a producing bubble and can be quickened.
class ProducingStatusUIDelegate : public ProgressUIDelegate
{
public:
    /// The price of finishing at once.
    virtual int getOpForQuicken() { return 0; }
    virtual void onQuickenBarClicked() {}
    virtual void onProducingFinished() {}
};

/// A bubble above a building that is producing: the product, the progress, and a button that ends it at a price.
class ProducingStatusUI : public engine::Node,
                          public engine::MemberAssigner,
                          public engine::AnimationDelegate,
                          public engine::has_slots
{
public:
    /// Kind 0 has a bar, 1 a circular timer; any other gives null. Does not own the delegate.
    static ProducingStatusUI* create(int kind, const char* productId, ProducingStatusUIDelegate* delegate,
                                     bool showTime, bool showQuicken);
    ProducingStatusUI();
    ~ProducingStatusUI() override;
    using engine::Node::init;
    bool init(int kind, const char* productId, ProducingStatusUIDelegate* delegate, bool showTime, bool showQuicken);

    void showRemainingTime(bool shown);
    void showQuicken(bool shown);
    void showUpperNode(bool upper, bool quicken);
    void runOpenAnimation();
    /// The product waits to be taken.
    void onFinished();
    /// Closes with its animation.
    void destroy();
    /// The zoom of the map has changed.
    void updateScale();

    const char* getProduct() const { return m_product.c_str(); }
    void setProduct(const char* id);
    /// Whether it begins in the finished state.
    void setState(bool finished) { m_isFinished = finished; }
    /// As its button shows it: the delegate's own may have changed since.
    int getQuickenPrice() const { return m_quickenPrice; }
    engine::Node* getProductNode() const { return m_productNode.get(); }
    engine::Sprite* getTouchArea() const { return m_touchArea.get(); }

    /// Whether the product is a property of the player, and the icon that the scripts name for it.
    bool isUserProperty();
    std::string getProductIcon();

    /// A picture was downloaded.
    void internetImageReady(const char* path, const char* id, const char* type);
    void onEnter() override;
    void onExit() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    /// Null shows a spinner.
    void setIconImage(const char* path);
    void updateQuickenBar(float = 0);
    void menuCallback(engine::Object* sender);

private:
    enum Kind
    {
        WithBar,
        WithTimer
    };

    bool addLayout();
    bool addProgress();
    void addProductName();
    void addQuickenLabel();
    void loadIcon();
    void play(const char* sequence);
    void stopTimer();

    int m_kind = WithBar;
    std::string m_product; ///< the item's id
    engine::Weak<ProducingStatusUIDelegate> m_delegate;
    bool m_showTime = false;
    bool m_showQuicken = false;
    bool m_isIconPending = false; ///< it is being downloaded
    bool m_isFinished = false;
    bool m_isClosing = false;

    engine::Ref<engine::AnimationManager> m_animationManager;
    engine::Ref<engine::Sprite> m_touchArea;
    engine::Ref<engine::Node> m_productNode;
    engine::Ref<engine::Sprite> m_progressPlace;
    engine::Ref<engine::MenuItemImage> m_quickenButton;
    engine::Ref<engine::Node> m_hintPanel;
    engine::Ref<engine::Node> m_upperNode;
    engine::Ref<ProgressInterface> m_progress;
    engine::Ref<engine::Label> m_quickenLabel;
    float m_productScale = 1;
    int m_quickenPrice = 0;
    float m_quickenY = 0; ///< of what holds the button's menu
};
