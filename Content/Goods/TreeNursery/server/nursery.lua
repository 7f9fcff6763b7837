--- Trees in the nursery stay among the farm's objects.

function action.treeNurseryMoveIn(p, time)
    farm.tree_warehouse.trees[p.oid] = 1
    changeGrowth(object(p.oid), "greenhouse_oid", nil, time)
end

function action.treeNurseryMoveOut(p, time)
    farm.tree_warehouse.trees[p.oid] = nil
    local tree = object(p.oid)
    tree.x, tree.y, tree.f = p.x, p.y, p.flipped
    changeGrowth(tree, "greenhouse_oid", p.greenhouse_oid, time)
end

function action.treeNurseryCollect(p, time)
    local tree, nursery = object(p.oid), farm.tree_warehouse
    tree.start_time = time
    nursery.collected = nursery.collected + 1
    local product = item(tree.itemid).product[1]
    store(product, 1)
    happened("collect_product", product)
end

--- A level may also ask for fruits that were collected there. They stand as item 0.
function action.treeWarehouseUpgrade(p)
    local nursery = farm.tree_warehouse
    nursery.upgrading[0] = nursery.collected
    upgrade(nursery, "upgrading", nursery.setting.upgrade, p)
end
