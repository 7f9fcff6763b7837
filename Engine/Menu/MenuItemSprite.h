#pragma once

#include "Engine/Menu/MenuItem.h"

#include <functional>

namespace engine
{
/// A menu item with one picture for each state. Any node can be a picture.
class MenuItemSprite : public MenuItem
{
public:
    static MenuItemSprite* create(Node* normal, Node* selected = nullptr, Node* disabled = nullptr,
                                  MenuHandler handler = {});
    bool initWithImages(Node* normal, Node* selected, Node* disabled, MenuHandler handler);

    /// Null clears a picture; the normal one stands in for what is missing.
    virtual void setNormalImage(Node* image);
    virtual void setSelectedImage(Node* image);
    virtual void setDisabledImage(Node* image);
    Node* getNormalImage() const { return m_normalImage.get(); }
    Node* getSelectedImage() const { return m_selectedImage.get(); }
    Node* getDisabledImage() const { return m_disabledImage.get(); }

    /// Hooks that run with selected() and unselected(): a method of the owner, or a plain function.
    /// Each gets the argument.
    void setUserArg(void* argument) { m_userArgument = argument; }
    void setMethodOwner(Object* owner) { m_methodOwner = owner; }
    template <class T> void setSelectedMethod(void (T::*method)(void*)) { m_selectedHook = ownersMethod(method); }
    template <class T> void setUnselectedMethod(void (T::*method)(void*)) { m_unselectedHook = ownersMethod(method); }
    void setSelectedMethod(void (*function)(void*)) { m_selectedHook = plainFunction(function); }
    void setUnselectedMethod(void (*function)(void*)) { m_unselectedHook = plainFunction(function); }

    void selected() override;
    void unselected() override;
    void setEnabled(bool enabled) override;

    /// Follows the normal picture until it is set by hand.
    void setContentSize(const Size& size) override;

protected:
    void forEachPart(const std::function<void(ColorProtocol&)>& call) override;

private:
    using Hook = std::function<void(Object* owner, void* argument)>;

    template <class T> static Hook ownersMethod(void (T::*method)(void*))
    {
        if (!method)
            return {};
        return [method](Object* owner, void* argument)
        {
            if (T* target = dynamic_cast<T*>(owner))
                (target->*method)(argument);
        };
    }
    static Hook plainFunction(void (*function)(void*));
    void runHook(Hook hook);
    void replaceImage(Ref<Node>& image, Node* fresh);
    void showImage();
    void fitToNormalImage();

    Ref<Node> m_normalImage;
    Ref<Node> m_selectedImage;
    Ref<Node> m_disabledImage;
    Hook m_selectedHook;
    Hook m_unselectedHook;
    Weak<Object> m_methodOwner;
    void* m_userArgument = nullptr;
    bool m_hasOwnSize = false;
};
}
