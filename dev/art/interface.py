"""The painters of the interface, the front end and the car: each of the modules has a table of its own."""
import interface_car
import interface_file
import interface_finds
import interface_front
import interface_help
import interface_hud
from interface_signs import colour_symbol
from plain import paint

painters = {'spr_cbmode': colour_symbol}
for part in (interface_car, interface_file, interface_finds, interface_front, interface_help, interface_hud):
    painters.update(part.painters)
