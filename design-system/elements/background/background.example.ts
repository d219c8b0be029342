import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-background',
  content: '<nuvra-ui-headline size="h4" text="Zählerstand"></nuvra-ui-headline>',
  variants: {
    color: [
      'nuvra-lightgrey',
      'nuvra-ultralightgrey',
      'nuvra-turquoise',
      'nuvra-red',
      'nuvra-bordeaux',
      'nuvra-limeyellow',
    ],
    invisible: [true],
  },
});
