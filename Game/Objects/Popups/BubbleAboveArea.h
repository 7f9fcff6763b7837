#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"

#include <string>

namespace engine
{
class MenuItem;
}

/// Decides when a bubble shows and when it goes.
class BubbleAboveAreaDelegate
{
public:
    virtual ~BubbleAboveAreaDelegate() = default;

    virtual bool isNeedShowBubble() { return false; }
    bool isAbleToRemoveBubble() const { return m_bAbleToRemoveBubble; }
    /// The bubble goes at its next turn.
    void isAbleToRemoveBubble(bool able) { m_bAbleToRemoveBubble = able; }

private:
    bool m_bAbleToRemoveBubble = false;
};

/// A bubble with an icon above a map object, which can be tapped.
class BubbleAboveArea : public engine::Object, public engine::has_slots
{
public:
    BubbleAboveArea();
    ~BubbleAboveArea() override;

    /// For scripts.
    static BubbleAboveArea* createWithLuaHandler(const char* item, engine::Node* parent, int handler,
                                                 const char* background, bool);
    bool init(const char* item, engine::Node* parent, int handler, const char* background, bool);
    /// The item is an id as text, or the file of a picture. False when something is missing.
    bool init(const std::string& item, engine::Node* parent, const engine::MenuHandler& callFunc,
              const std::string& background = "", bool = false);

    void setBubbleItem(const std::string& item) { m_bubbleItem = item; }
    const std::string& getBubbleItem() const { return m_bubbleItem; }
    void setBubbleParent(engine::Node* parent) { m_pBubbleParent = parent; }
    engine::Node* getBubbleParent() const { return m_pBubbleParent; }
    /// "bubble_collect.png" when empty.
    void setBubbleBG(const std::string& background);
    const std::string& getBubbleBG() const { return m_bubbleBG; }
    void setBubbleCallFunc(const engine::MenuHandler& callFunc) { m_bubbleCallFunc = callFunc; }
    const engine::MenuHandler& getBubbleCallFunc() const { return m_bubbleCallFunc; }
    /// Sizes follow the density of the pictures.
    void setAdjustByDevice(bool adjust) { m_bAdjustByDevice = adjust; }
    /// Null while the bubble doesn't show.
    engine::Node* getBubbleBackGround() const { return m_pBubble; }
    engine::Node* getItemIcon() const { return m_pItemIcon; }
    /// The file of the icon that shows.
    const std::string& getImagePath() const { return m_imagePath; }
    /// Retained when it is an Object. Null before it dies.
    void setDelegate(BubbleAboveAreaDelegate* delegate);

    void showBubble(float = 0);
    void showBubbleSchedule(float delay, bool paused);
    /// Lets the delegate decide from now on, or no longer.
    void enableBubbleFeature(bool on);
    /// Asks the delegate.
    virtual void bubbleLogic();
    void removeBubble();
    void removeBubble(engine::Node* parent);
    void setItemIcon(engine::Node* icon);
    void setIconImage(const char* file, engine::Node* bubble);
    void setOpacity(unsigned char opacity);

protected:
    void setDownLoadCallBack(bool on);
    void internetImageReady(const char* file, const char* id, const char* callback);
    void createBubble(int itemId, engine::Node* parent, const std::string& background);
    void createBubble(const std::string& item, engine::Node* parent, const std::string& background);
    engine::Node* createBubbleBG(const std::string& background, engine::Node* parent);
    void createItemIcon(int itemId);
    void createItemIcon(const std::string& picture);
    void addItemIcon(engine::Node* icon, engine::Node* bubble);
    void runWaveAction();
    void addBubbleSelector();
    void addBubbleSelector(const engine::MenuHandler& callFunc);
    void addBubbleSelector(int handler);

private:
    void callScript(engine::Object* button);
    void addButton(engine::MenuItem* button);

    std::string m_bubbleItem;
    std::string m_shownItem; ///< what it showed last
    engine::Ref<engine::Node> m_pBubbleParent;
    std::string m_bubbleBG;
    engine::MenuHandler m_bubbleCallFunc;
    engine::Weak<engine::Node> m_pBubble;
    engine::Weak<engine::Node> m_pItemIcon;
    std::string m_imagePath;
    engine::Ref<BubbleAboveAreaDelegate> m_pDelegate;
    bool m_bAdjustByDevice = true;
    engine::ScriptHandler m_luaHandler;
};
