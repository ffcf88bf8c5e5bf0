"""The painters of the interface, the front end and the car: each of the modules has a table of its own."""
import importlib

import plain

painters = {}
for part in ('hud', 'front', 'car', 'file', 'help', 'finds'):
    try:
        painters.update(importlib.import_module(f'interface_{part}').painters)
    except ModuleNotFoundError as missing:
        if missing.name != f'interface_{part}': raise
paint = plain.paint
