/*
 * Loads a layout chosen by number and takes on its size and anchor, so that the preview can be
 * placed like the layout itself. init() reads the files and keeps the animation manager; onEnter()
 * and onExit() then connect and disconnect this panel as its delegate.
 */
#include "Game/UI/Panel/LayoutReaderDemo.h"

#include "Engine/Layout/LayoutReader.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/UI/Fx/FX.h"

LayoutReaderDemo* LayoutReaderDemo::create()
{
    return engine::make<LayoutReaderDemo>();
}

LayoutReaderDemo::LayoutReaderDemo() = default;

LayoutReaderDemo::~LayoutReaderDemo() = default;

bool LayoutReaderDemo::init()
{
    if (!Layer::init())
        return false;
    engine::NodeLoaderLibrary* const library = engine::NodeLoaderLibrary::create();
    library->add("LayoutReaderDemo", LayoutReaderDemoLoader::loader());
    engine::LayoutReader* const reader = engine::LayoutReader::create(library, this, this, this);

    const std::string number = std::to_string(m_number);
    // Number 0 leads to "0_demo/0" below the resource path, with ".plist" for the frames and
    // ".ccbi" for the layout.
    const std::string file = QMUtils::getResourcePath() + "/" + number + "_demo/" + number;
    // The frames go into the cache before the layout is read, so that its sprites can find them.
    engine::SpriteFrameCache::instance()->addFrames(file + ".plist");
    engine::AnimationManager* manager = nullptr;
    engine::Node* const root = reader->read(file + ".ccbi", this, &manager);
    if (!root)
        return false;
    // The field's Ref keeps the manager beyond init(), for onEnter() and onExit().
    m_animationManager = manager;
    root->setPosition(0, 0);
    const float scale = engine::Director::instance()->getContentScaleFactor();
    if (scale > 1)
        FX::setRecursiveScale(root, scale, scale);
    addChild(root);
    setAnchorPoint(root->getAnchorPoint());
    setContentSize(root->getContentSize());
    return true;
}

void LayoutReaderDemo::onEnter()
{
    Layer::onEnter();
    if (m_animationManager)
        m_animationManager->setDelegate(this);
}

void LayoutReaderDemo::onExit()
{
    // Disconnects while off stage, so the manager doesn't call a panel that may be gone. onEnter()
    // connects it again.
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
    Layer::onExit();
}

LayoutReaderDemoLoader* LayoutReaderDemoLoader::loader()
{
    return engine::autoreleased(new LayoutReaderDemoLoader);
}

engine::Node* LayoutReaderDemoLoader::createNode()
{
    // Left empty: with its own layout a preview could contain itself without end.
    return engine::autoreleased(new LayoutReaderDemo);
}
