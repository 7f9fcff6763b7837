/*
 * Wraps an armature from the factory in a node, so that scripts can play its animations, swap what
 * its bones show and hear its events. create makes the armature through init, which also takes the
 * node's size from the bone "box"; the texture atlas can be loaded beforehand with
 * loadTextureAltas. Events run from the armature's listener through onEventHandler to the script
 * function stored for that type in m_handlers. The armature is held weakly, so the methods check
 * it before use, and m_box may be touched only while the armature lives.
 */
#include "Game/UI/Widget/QMAnimationBone.h"

#include "Engine/Base/Values.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Skeleton/ArmatureFactory.h"
#include "Engine/Skeleton/ArmatureNode.h"
#include "Game/Common/Util/QMUtils.h"
#include "Library/Profiling/CPerfEnterExit.h"

#include <limits>

using engine::ArmatureBone;
using engine::ArmatureFactory;
using engine::ArmatureNode;
using engine::Node;

namespace
{
/// Whoever listens here has no other listener of the same kind.
constexpr const char* listenerKey = "";

// Script calls may pass null, from which a std::string must not be built.
std::string textOf(const char* text)
{
    return text ? text : "";
}

/// In the armatures that a bone can show, and in those within them.
ArmatureBone* findBelow(const ArmatureBone& bone, const std::string& name)
{
    for (const ArmatureNode* const armature : bone.getArmatures())
        for (const auto& inner : armature->getBones())
        {
            // Depth first: a bone's own name is compared before the armatures inside it are
            // searched, and the first match ends the search.
            if (inner->getName() == name)
                return inner.get();
            if (ArmatureBone* const found = findBelow(*inner, name))
                return found;
        }
    return nullptr;
}
}

QMAnimationBone* QMAnimationBone::create(const char* skeleton, const char* atlas)
{
    // Handed through init to the factory as its mode.
    constexpr int binaryFiles = 1;
    const Zentik::CPerfEnterExit scope("QMAnimationBone::create");
    auto* const node = new QMAnimationBone;
    return engine::autoreleased(node, node->init(skeleton, atlas, binaryFiles));
}

const char* QMAnimationBone::getAvailableBonePath(const char* name)
{
    if (!name)
        return nullptr;
    // Looks for the skeleton file but returns the folder joined with the name, without the file:
    // folder "res" and name "cow" give "res/cow". The characters belong to the engine::String made
    // here, so a caller that needs them for long must copy them.
    const std::string folder = QMUtils::getAvailableResourcePath(std::string(name) + "/skeleton.zkb", true);
    return folder.empty() ? nullptr : engine::String::create(folder + "/" + name)->c_str();
}

void QMAnimationBone::loadTextureAltas(const char* file, const char* name)
{
    const std::string path = textOf(file);
    // The ending is compared with its case, so "cow.ZKB" takes the other loader.
    if (path.ends_with(".zkb"))
        ArmatureFactory::instance()->loadTextureAtlasFileBin(path, textOf(name));
    else
        ArmatureFactory::instance()->loadTextureAtlasFile(path, textOf(name));
}

QMAnimationBone::QMAnimationBone() = default;

QMAnimationBone::~QMAnimationBone()
{
    // The listeners hold a bare this, so they must be gone before the node is; an armature that
    // lived on would call into freed memory.
    unregisterAllScriptHandler();
}

bool QMAnimationBone::init(const char* skeleton, const char* atlas, int mode)
{
    setAutoBatchEnabled(true);
    if (!skeleton)
        return false;
    m_armature = ArmatureFactory::instance()->create(skeleton, textOf(atlas), mode);
    // A skeleton that can't be made still counts as success: the node exists, has no armature and
    // shows nothing. Only a null name makes init fail.
    if (!m_armature)
        return true;
    m_box = m_armature->bone("box");
    // Hidden because it serves for measuring; its display still gives the size below.
    if (m_box)
        m_box->setVisible(false);
    // Must come before the size is worked out, which reads this scale. With a content scale factor
    // of 2 the armature gets 0.5, and an unscaled box of 200 by 100 makes the node 100 by 50.
    m_armature->setScale(1 / engine::Director::instance()->getContentScaleFactor());
    addChild(m_armature.get());
    if (const Node* const box = getBoxNode())
        setContentSize({box->getContentSize().width * box->getScaleX() * m_armature->getScaleX(),
                        box->getContentSize().height * box->getScaleY() * m_armature->getScaleY()});
    return true;
}

// Animations

void QMAnimationBone::setAnimationTimeScale(float scale)
{
    if (m_armature)
        m_armature->setTimeScale(scale);
}

void QMAnimationBone::playAnimation(const char* name, float fadeInTime, float duration, float loop, unsigned layer,
                                    const char* group, const char* fadeOutMode, bool displayControl, bool pauseFadeOut,
                                    bool pauseFadeIn)
{
    if (m_armature)
        m_armature->gotoAndPlay(textOf(name), fadeInTime, duration, loop, layer, textOf(group), textOf(fadeOutMode),
                                displayControl, pauseFadeOut, pauseFadeIn);
}

bool QMAnimationBone::containAnimation(const char* name) const
{
    if (!m_armature)
        return false;
    const std::vector<std::string> names = m_armature->getAnimationNames();
    // The whole name must match; null is looked up as the empty name.
    return std::find(names.begin(), names.end(), textOf(name)) != names.end();
}

engine::String* QMAnimationBone::getAnimationList() const
{
    if (!m_armature)
        return nullptr;
    std::string list;
    // The first name comes without a comma, the later ones with one: "idle" and "run" make
    // ["idle","run"], and no names make []. Quotes inside a name are not escaped.
    for (const std::string& name : m_armature->getAnimationNames())
        list += (list.empty() ? "\"" : ",\"") + name + '"';
    return engine::String::create("[" + list + "]");
}

// Bones

ArmatureBone* QMAnimationBone::findBone(const char* name) const
{
    if (!m_armature || !name)
        return nullptr;
    // The armature's own bones win over a bone of the same name deeper down.
    if (ArmatureBone* const own = m_armature->bone(name))
        return own;
    for (const auto& bone : m_armature->getBones())
        if (ArmatureBone* const found = findBelow(*bone, name))
            return found;
    return nullptr;
}

Node* QMAnimationBone::getNode(const char* bone) const
{
    // Searches the armature's own bones only, so a bone that setBoneTexture finds in an inner
    // armature gives null here.
    const ArmatureBone* const found = m_armature ? m_armature->bone(textOf(bone)) : nullptr;
    return found ? found->getDisplay() : nullptr;
}

Node* QMAnimationBone::getBoxNode() const
{
    // m_box is a plain pointer into the armature and dangles once that is gone, hence the check of
    // the weak m_armature first.
    return m_armature && m_box ? m_box->getDisplay() : nullptr;
}

void QMAnimationBone::setBoneTexture(const char* bone, const char* texture, const char* atlas)
{
    // Not a number can't be confused with a real pivot, so it can mean that none was chosen.
    constexpr float usualPivot = std::numeric_limits<float>::quiet_NaN();
    if (ArmatureBone* const found = findBone(bone))
        found->setDisplay(
            ArmatureFactory::instance()->createDisplay(textOf(texture), textOf(atlas), usualPivot, usualPivot));
}

Node* QMAnimationBone::setBoneTexture(const char* bone, Node* node)
{
    if (!m_armature || !node)
        return nullptr;
    // Cancels the scale that init gave the armature: with a factor of 2, 2 times 0.5 is 1. It
    // replaces any scale the caller had set, even if the bone is then not found.
    node->setScale(engine::Director::instance()->getContentScaleFactor());
    ArmatureBone* const found = findBone(bone);
    if (!found)
        return nullptr;
    // The y changes its sign between the bone and the node: a bone at (10, 30) puts the node at
    // (10, -30).
    node->setPosition(found->getPosition().x, -found->getPosition().y);
    found->setDisplay(node);
    // Read back from the bone, so the caller gets what it shows now.
    return found->getDisplay();
}

void QMAnimationBone::setBoneVisible(const char* bone, bool visible)
{
    // As in getNode, bones of inner armatures are not reached.
    if (ArmatureBone* const found = m_armature ? m_armature->bone(textOf(bone)) : nullptr)
        found->setVisible(visible);
}

void QMAnimationBone::setAllChildrentOpacity(unsigned char opacity)
{
    if (m_armature)
        m_armature->setOpacity(opacity);
}

// Events

void QMAnimationBone::registerScriptEventHandler(const char* type, int handler)
{
    if (!m_armature || !type)
        return;
    // One listener for each type is enough, because it looks up the function when the event comes.
    // Registering function 5 and then 9 for the same type leaves one listener, which calls 9.
    if (!m_armature->hasListener(type))
        m_armature->addListener(
            type, listenerKey, [this](Node* node, const engine::ArmatureEvent& event) { onEventHandler(node, event); });
    m_handlers[type].reset(handler);
}

void QMAnimationBone::unregisterScriptEventHandler(const char* type)
{
    if (!m_armature || !type)
        return;
    m_armature->removeListener(type, listenerKey);
    m_handlers.erase(type);
}

void QMAnimationBone::unregisterAllScriptHandler()
{
    // The types are read from m_handlers, so the map may be cleared only after this loop. Without
    // an armature there is nothing to remove and just the map is emptied.
    if (m_armature)
        for (const auto& [type, handler] : m_handlers)
            m_armature->removeListener(type, listenerKey);
    m_handlers.clear();
}

void QMAnimationBone::onEventHandler(Node*, const engine::ArmatureEvent& event)
{
    const auto handler = m_handlers.find(event.type);
    // A type without a function, or with an id of 0 or less, is passed over.
    if (handler == m_handlers.end() || handler->second.getId() <= 0)
        return;
    // The function may end this node, and its handlers with it.
    engine::ArmatureEvent told = event;
    engine::LuaStack& stack = engine::luaStack();
    stack.pushUserData(&told, "Event");
    // Calls the function with one argument, the copied event. Nothing after this line may use a
    // member, as the node may be gone by then.
    stack.executeFunctionByHandler(handler->second.getId(), 1);
    stack.clean();
}

// Lets script functions read the event they are given by these field names.
static const auto eventBinding = engine::ScriptClass<engine::ArmatureEvent>("Game", "Event")
                                     .field("type", &engine::ArmatureEvent::type)
                                     .field("animation", &engine::ArmatureEvent::animation)
                                     .field("name", &engine::ArmatureEvent::name)
                                     .field("bone", &engine::ArmatureEvent::bone);

// Built at program start, before any script can ask for the class. The two forms of setBoneTexture
// share one script name, so each needs overload to pick its signature. A new method stays unknown
// to scripts until it is listed here.
static const auto binding =
    engine::ScriptClass<QMAnimationBone, Node>("Game", "QMAnimationBone")
        .function("create", &QMAnimationBone::create)
        .function("getAvailableBonePath", &QMAnimationBone::getAvailableBonePath)
        .function("loadTextureAltas", &QMAnimationBone::loadTextureAltas)
        .method("getBoxNode", &QMAnimationBone::getBoxNode)
        .method("setAnimationTimeScale", &QMAnimationBone::setAnimationTimeScale)
        .method("playAnimation", &QMAnimationBone::playAnimation)
        .method("setBoneTexture",
                engine::overload<const char*, const char*, const char*>(&QMAnimationBone::setBoneTexture))
        .method("setBoneTexture", engine::overload<const char*, Node*>(&QMAnimationBone::setBoneTexture))
        .method("containAnimation", &QMAnimationBone::containAnimation)
        .method("getNode", &QMAnimationBone::getNode)
        .method("setBoneVisible", &QMAnimationBone::setBoneVisible)
        .method("setAllChildrentOpacity", &QMAnimationBone::setAllChildrentOpacity)
        .method("registerScriptEventHandler", &QMAnimationBone::registerScriptEventHandler)
        .method("unregisterScriptEventHandler", &QMAnimationBone::unregisterScriptEventHandler)
        .method("unregisterAllScriptHandler", &QMAnimationBone::unregisterAllScriptHandler)
        .method("getAnimationList", &QMAnimationBone::getAnimationList);
